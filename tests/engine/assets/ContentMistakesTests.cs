using Tools.Builder;

namespace Tests;

/// <summary>Whoever makes content is told of each mistake in one line, with file and line.</summary>
public sealed class ContentMistakesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("scripts/Logic/Game.lua", "Game = {}\nfunction (", "(2): '<name>' expected near '('")]
    [InlineData("tables/sheets/cups.txt", "CfgCreatureSheet 1 {}\n\nCfgCreatureSheet 1 {}", "(3): the sheet")]
    [InlineData("tables/documents/cups.txt", "CfgNothing {}", "(1): there is no class CfgNothing")]
    [InlineData("content/TeaMaker.cs", "", "(1): nobody runs this code")]
    [InlineData("package/client.settings", "name = Tea\nidentifier = tea\nversion = 1", "(1): client.settings needs a version of three numbers")]
    [InlineData("package/res_version.xml", "<ResVersion\n  Major=1 />", "(2): ")]
    [InlineData("content/cup.assets", "template a { copy cup#b {} }\ntemplate b { Nonsense {} }\ntemplate c { copy cup#b {} }", "(2): ")]
    public void AMistakeIsOneLine(string file, string text, string mistake)
    {
        string path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.Combine(_folder, "content"));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);

        var (code, lines) = Build();
        Assert.Equal(1, code);
        Assert.StartsWith($"{path}{mistake}", Assert.Single(lines));
    }

    [Fact]
    public void FoldersThatAGameDoesNotNeedMayBeMissingButNotItsContent()
    {
        var (code, lines) = Build();
        Assert.Equal((1, $"{_folder} holds no sources: it has no folder \"content\""), (code, Assert.Single(lines)));

        Directory.CreateDirectory(Path.Combine(_folder, "content"));
        (code, lines) = Build();
        Assert.Equal(0, code);
        Assert.Empty(lines);
    }

    private (int Code, string[] Lines) Build()
    {
        var console = Console.Error;
        using var said = new StringWriter();
        Console.SetError(said);
        try
        {
            int code = ContentBuilder.Run(new ContentSource(_folder, _folder + "/made"), all: true);
            return (code, said.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries));
        }
        finally
        {
            Console.SetError(console);
        }
    }
}
