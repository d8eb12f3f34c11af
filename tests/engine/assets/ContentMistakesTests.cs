/*
 * Feeds ContentBuilder sources with a single mistake and checks the exit code and the text it
 * prints. A test writes files into a temporary folder, and Build runs the builder on it while the
 * error output of the console is caught in a string and split into lines. A mistake has to give
 * exactly one line that begins with the path of the file and, where one applies, the line number
 * in brackets.
 */
using Tools.Builder;

namespace Tests;

/// <summary>Whoever makes content is told of each mistake in one line, with file and line.</summary>
public sealed class ContentMistakesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Each case gives a file, its text and how the message must go on after the path. A text whose
    /// second line is wrong thus expects "(2): " and then the reason. Where a case ends after the
    /// colon, only the place is checked.
    /// </summary>
    [Theory]
    [InlineData("scripts/Logic/Game.lua", "Game = {}\nfunction (", "(2): '<name>' expected near '('")]
    [InlineData("tables/sheets/cups.txt", "CfgCreatureSheet 1 {}\n\nCfgCreatureSheet 1 {}", "(3): the sheet")]
    [InlineData("tables/documents/cups.txt", "CfgNothing {}", "(1): there is no class CfgNothing")]
    [InlineData("tables/documents/panels.txt", "// The panels\nCfgUIPanelConfig {}", "(2): the client looks for this document under the name \"panel_config\", not \"panels\"")]
    [InlineData("content/TeaMaker.cs", "", "(1): nobody runs this code")]
    [InlineData("package/client.settings", "name = Tea\nidentifier = tea\nversion = 1", "(1): client.settings needs a version of three numbers")]
    [InlineData("package/res_version.xml", "<ResVersion\n  Major=1 />", "(2): ")]
    [InlineData("package/platform_setting_release.xml", "<PbCfgPublishPlatformSetting>\n<platform_info res_update_ulr='http://tea' />\n</PbCfgPublishPlatformSetting>",
        "(2): PbCfgPlatformInfo has no value \"res_update_ulr\"")]
    [InlineData("scripts/Logic/Game.lua", "pcall(function() require 'Logic/Perhaps' end) -- require 'Logic/Never'\nrequire 'Logic/game'\nlocal tea = require 'Logic/Tea'",
        "(3): there is no script \"Logic/Tea\"")]
    [InlineData("scripts/Logic/Game.lua", "local function open(name) ShowPanel(name .. 'Panel', 1) end\nfunction drink() ShowPanel('Tea', 1) end",
        "(2): the document panel_config has no panel \"Tea\"")]
    [InlineData("content/cup.assets", "font letters {\n face { file: /letters.ttf } }", "(2): there is no font in /letters.ttf")]
    [InlineData("tables/cups.txt", "CfgCreatureSheet 1 {}", "(1): a table stands in the folder")]
    [InlineData("package/client.settings", "name = Tea\nidentifier = tea\nversion = 1.0.0\nscrambeld = true", "(4): the client has no setting \"scrambeld\"")]
    [InlineData("content/scenes/garden.assets", "scene gardn {}", "(1): the client looks for a scene called as its file")]
    [InlineData("content/resources.assets", "text system_static_string {\n content: \"{ 'Tea' }\" }", "(2): these texts can't be read")]
    [InlineData("content/cup.assets", "template a {\n active: True }", "(2): \"True\" is neither true nor false")]
    [InlineData("content/cup.assets", "template a {}\ntemplate A {}", "(2): cup.bundle has two")]
    [InlineData("content/cup.assets", "clip a {\n curve . Lihgt intensity { keys: [[0, 1]] } }", "(2): there is no component class \"Lihgt\"")]
    [InlineData("content/cup.assets", "clip a {\n curve . Light glow { keys: [[0, 1]] } }", "(2): Light has no number \"glow\"")]
    [InlineData("content/cup.assets", "clip a {\n curve . localPosition { keys: [[0, 1]] } }", "(2): a place has no number \"localPosition\"")]
    [InlineData("content/cup.assets", "template a { copy cup#b {} }\ntemplate b { Nonsense {} }\ntemplate c { copy cup#b {} }", "(2): ")]
    public void AMistakeIsOneLine(string file, string text, string mistake)
    {
        string path = Path.Combine(_folder, file);
        // Without a content folder the build would stop with another message, even for a mistake
        // in a script or a table.
        Directory.CreateDirectory(Path.Combine(_folder, "content"));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);

        var (code, lines) = Build();
        Assert.Equal(1, code);
        // Single fails on no line as well as on two. That matters where two templates copy a
        // broken third one: the mistake is told once, not once for each copy.
        Assert.StartsWith($"{path}{mistake}", Assert.Single(lines));
    }

    /// <summary>Without any of these the client would show an empty window, or refuse to start.</summary>
    [Theory]
    [InlineData("scenes/start.assets", "Main {}", "the start scene lacks an object with the component Main")]
    [InlineData("scenes/start.assets", "object GameManager {}", "the start scene lacks an object GameManager")]
    [InlineData("scenes/start.assets", "UILoadingPanel { updateConfirmPanel: ./Ask }", "the start scene lacks the loading screen")]
    [InlineData("scenes/start.assets", "oKBtn: ./OK", "the start scene lacks the dialog of the loading screen")]
    [InlineData("resources.assets", "text system_static_string { content: \"{}\" }", "there is no text system_static_string")]
    [InlineData("resources.assets", "font Arial.ttf {}", "there is no font Arial.ttf")]
    public void AWholePackageHasWhatTheClientBeginsWith(string file, string part, string mistake)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "content/scenes"));
        // This scene has everything the client needs at the start. The cases cut one piece out of
        // it, so their texts must match it to the letter, or nothing would be removed.
        File.WriteAllText(Path.Combine(_folder, "content/scenes/start.assets"),
            """
            scene start { object Main { Main {} } object GameManager {} object Eye { tag: MainCamera  Camera {} }
            object Canvas { Canvas {} object Top { object LoadScenePanel { UILoadingPanel { updateConfirmPanel: ./Ask }
            object Ask { UpdateConfirmPanel { contentText: ./Text  oKBtn: ./OK } object Text { Label {} } object OK { Button {} } } } } } }
            """);
        File.WriteAllText(Path.Combine(_folder, "content/resources.assets"), "font Arial.ttf {} text system_static_string { content: \"{}\" }");
        Directory.CreateDirectory(Path.Combine(_folder, "scripts/Logic"));
        File.WriteAllText(Path.Combine(_folder, "scripts/Logic/Game.lua"), "Game, CallMethodFromCS = {}, {}");
        // The whole package has to pass first. Only then is it certain that the later mistake
        // comes from the part taken out.
        Assert.Equal(0, Build().Code);

        string path = Path.Combine(_folder, "content", file);
        File.WriteAllText(path, File.ReadAllText(path).Replace(part, ""));
        Assert.StartsWith($"{path}(1): {mistake}", Assert.Single(Build().Lines));
    }

    [Fact]
    public void FoldersThatAGameDoesNotNeedMayBeMissingButNotItsContent()
    {
        // In an empty folder the message names the folder itself and has no line number, since
        // there is no file to point to.
        var (code, lines) = Build();
        Assert.Equal((1, $"{_folder} holds no sources: it has no folder \"content\""), (code, Assert.Single(lines)));

        Directory.CreateDirectory(Path.Combine(_folder, "content"));
        (code, lines) = Build();
        // An empty content folder is enough: scripts, tables and package files may be missing
        // without a word.
        Assert.Equal(0, code);
        Assert.Empty(lines);
    }

    /// <summary>
    /// Gives the exit code together with the lines written to the error output. That output belongs
    /// to the whole process, so the old writer is put back even if the builder throws. Everything
    /// is built anew each time, so a test can change a file and call this again without relying on
    /// what the builder remembers.
    /// </summary>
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
