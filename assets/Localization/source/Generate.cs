#:project ../../../src/Game/Game.csproj

// Makes what follows from the language files: the identifiers for code, and the files SOURCES, EMPTY and LONGEST.
// After any change of a text: dotnet run assets/Localization/source/Generate.cs

using KModules.Localization;

var source = Path.GetDirectoryName((string)AppContext.GetData("EntryPointFilePath")!)!;
var folder = Path.Combine(source, "..");
var identifiers = Read(FileController.IDENTIFIERS_FILE_NAME);
var languages = Read(FileController.LANGUAGES_FILE_NAME)
    .Select(text => Engine.Json.Plain.Read<Language>(text)!.name)
    .Where(name => File.Exists(FilePath(name)))
    .ToDictionary(name => name, Read);

Write(FileController.SOURCES_FILE_NAME, i => languages["English"][i]);
Write(FileController.EMPTY_FILE_NAME, _ => "");
Write(FileController.LONGEST_FILE_NAME, i => languages.Values.Select(texts => texts[i]).MaxBy(text => text.Length)!);

var constants = identifiers.Prepend(FileController.NO_IDENTIFIER).Select(name => $"    public const string {name} = \"{name}\";\n");
File.WriteAllText(Path.Combine(folder, "../../src/Game/Frame/Localization/Identifiers.cs"), $$"""
    namespace KModules.Localization;

    /// <summary>The name of every text, made from the list in assets/Localization by the program beside it.</summary>
    public static class Identifiers
    {
    {{string.Concat(constants)}}}

    """);

string FilePath(string name) => Path.Combine(folder, name + FileController.FILES_EXTENSION);

string[] Read(string name) => FileController.GenerateFileContentsArray(File.ReadAllText(FilePath(name)));

void Write(string name, Func<int, string> text)
{
    var lines = new CsvWriter("\n");
    for (var i = 0; i < identifiers.Length; i++) lines.Write(text(i));
    File.WriteAllText(FilePath(name), lines + "\n");
}
