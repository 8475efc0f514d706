import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import typescript from 'typescript'

// Makes the rules that need types twice as fast. ESLint passes only the script of a Vue file to TypeScript, which finds the whole file
// on the disk, takes it for changed, and checks the program again. So the script is all that TypeScript gets from the disk, too.
const { readFile } = typescript.sys
typescript.sys.readFile = (path, encoding) => {
  const text = readFile(path, encoding)
  return text && path.endsWith('.vue') ? (/<script[^>]*>(.*?)<\/script>/s.exec(text)?.[1] ?? '') : text
}

/** Forbids `files` to import from the layers above them. From the top: pages, features, common, store and helpers, host. */
const forbidImports = (files, layersAbove, ...otherPatterns) => ({
  files,
  ignores: ['**/*.test.ts'],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            regex: `^(@|[.]{1,2})/(.*/)?(${layersAbove})/`,
            message:
              'A file may only import from its own layer and those below it: pages, features, common, store and helpers, host.',
          },
          ...otherPatterns,
        ],
      },
    ],
  },
})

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
      'no-console': 'error',
      'no-nested-ternary': 'error',
      'no-sequences': 'error',
      'prefer-const': ['error', { destructuring: 'all' }],
      'vue/component-tags-order': 'off',
      'vue/multi-word-component-names': 'off',
      // The formatter decides on the layout.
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
    files: ['{src,standin,tests}/**/*.{ts,vue}'],
    languageOptions: {
      // `lib: []` saves the list of the browser's types, which the linter would otherwise make for each file.
      parserOptions: { projectService: true, extraFileExtensions: ['.vue'], lib: [] },
    },
    rules: {
      '@typescript-eslint/await-thenable': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Literal[regex.pattern=/[(][?]<[=!]/]',
          message: 'iOS before 16.4 has no look-behind: it would run no line of a script with this expression.',
        },
        {
          selector:
            'Identifier[name=/^(structuredClone|randomUUID)$/], MemberExpression[property.name="timeout"]:has([name="AbortSignal"])',
          message: 'The oldest web views that the app supports, Chromium 88 and iOS 15, lack this.',
        },
        {
          selector: 'VariableDeclarator[init.property.name="env"] AssignmentPattern',
          message:
            'Set the default in another line: with one here, the bundle would hold every VITE_ variable of the build machine.',
        },
      ],
    },
  },
  forbidImports(['src/host/**'], 'app'),
  forbidImports(['src/app/*.ts', 'src/app/{store,util,i18n,records}/**'], 'common|features|modules'),
  forbidImports(['src/app/common/!(views)/**', 'src/app/common/*.ts'], 'features|modules'),
  forbidImports(['src/app/features/**'], 'modules'),
  forbidImports(['src/app/modules/**'], 'modules', {
    regex: '^[.]{2}/(?!component/)|^[.]/[^/]+[.]vue$',
    message: 'No page imports another page.',
  }),
  { files: ['standin/**', 'scripts/**', 'tests/**'], rules: { 'no-console': 'off' } },
)
