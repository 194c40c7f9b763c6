#:project ../../../src/Game/Game.csproj

// Makes the names of all texts known to the code.
// After any change in IDENTIFIERS.txt: dotnet run assets/Localization/source/Generate.cs

using KModules.Localization;

var source = Path.GetDirectoryName((string)AppContext.GetData("EntryPointFilePath")!)!;
var identifiers = FileController.GenerateFileContentsArray(File.ReadAllText(Path.Combine(source, "../IDENTIFIERS.txt")));
var constants = identifiers.Prepend(FileController.NO_IDENTIFIER).Select(name => $"    public const string {name} = \"{name}\";\n");
File.WriteAllText(Path.Combine(source, "../../../src/Game/Frame/Localization/Identifiers.cs"), $$"""
    namespace KModules.Localization;

    /// <summary>The name of every text, made from the list in assets/Localization by the program beside it.</summary>
    public static class Identifiers
    {
    {{string.Concat(constants)}}}

    """);
