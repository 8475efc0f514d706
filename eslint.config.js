import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

export default ts.config(
  { ignores: ['dist', 'shots', 'node_modules'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/recommended'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    rules: {
      '@typescript-eslint/consistent-type-imports': [
        'error',
        { fixStyle: 'inline-type-imports', disallowTypeAnnotations: false },
      ],
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-unused-expressions': 'off',
      'no-console': 'error',
      'prefer-const': ['error', { destructuring: 'all' }],
      'vue/component-tags-order': 'off',
      'vue/multi-word-component-names': 'off',
      // The formatter decides on these.
      'vue/html-closing-bracket-newline': 'off',
      'vue/html-indent': 'off',
      'vue/html-self-closing': 'off',
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/multiline-html-element-content-newline': 'off',
      'vue/require-default-prop': 'off',
    },
  },
  {
    files: ['src/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Literal[regex.pattern=/[(][?]<[=!]/]',
          message: 'Before iOS 16.4 not one script runs that holds a look-behind.',
        },
        {
          selector: 'VariableDeclarator[init.property.name="env"] AssignmentPattern',
          message: 'With a default here, the build publishes every VITE_ variable of the machine that builds.',
        },
      ],
    },
  },
  { files: ['standin/**', 'scripts/**', 'tests/**'], rules: { 'no-console': 'off' } },
)
