/*
 * Joins the texts by position: entry i of the identifiers names entry i in each language's file,
 * so all these lists must keep one order. Read and Write find their files in the folder above
 * through PathOf, while the constants go into the game's source.
 */
#:project ../../../src/Game/Game.csproj

// Makes the names of all texts known to the code, and the files that follow from those of the languages.
// After any change of a text: dotnet run assets/Localization/source/Generate.cs

using Engine;
using KModules.Localization;

var source = Path.GetDirectoryName((string)AppContext.GetData("EntryPointFilePath")!)!;
var identifiers = Read(FileController.IDENTIFIERS_FILE_NAME);
var languages = Read(FileController.LANGUAGES_FILE_NAME).Select(text => Read(Json.Plain.Read<Language>(text)!.name)).ToList();
Write(FileController.SOURCES_FILE_NAME, Read(Localization.DefaultLanguage));
Write(FileController.EMPTY_FILE_NAME, identifiers.Select(_ => ""));
// A language with fewer texts than identifiers fails here, after the two files above are written.
// Among equally long texts the earliest language's is taken.
Write(FileController.LONGEST_FILE_NAME, identifiers.Select((_, i) => languages.Select(texts => texts[i]).MaxBy(text => text.Length)!));

// Each name becomes a constant, so it must be a valid C# name and occur once.
var constants = identifiers.Prepend(FileController.NO_IDENTIFIER).Select(name => $"    public const string {name} = \"{name}\";\n");
File.WriteAllText(Path.Combine(source, "../../../src/Game/Frame/Localization/Identifiers.cs"), $$"""
    namespace KModules.Localization;

    /// <summary>The name of every text, made from the list in assets/Localization by the program beside it.</summary>
    public static class Identifiers
    {
    {{string.Concat(constants)}}}

    """);

string PathOf(string file) => Path.Combine(source, "..", file + FileController.FILES_EXTENSION);

string[] Read(string file) => FileController.GenerateFileContentsArray(File.ReadAllText(PathOf(file)));

void Write(string file, IEnumerable<string> texts)
{
    var writer = new CsvWriter("\n");
    writer.WriteMultiple([.. texts]);
    File.WriteAllText(PathOf(file), writer + "\n");
}
