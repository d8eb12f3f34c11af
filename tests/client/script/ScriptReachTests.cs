/*
 * Checks which files scripts can reach through the host functions that take a path. Read gives one
 * path to seven such operations and returns their answers as lines, which the tests search for
 * traces of the file's content, length or copy. The diary lies beside the persistent folder and so
 * outside it, until ScriptReach.Allow admits it.
 */
using Client.Script;
using Engine.Device;

namespace Tests;

public sealed class ScriptReachTests : IDisposable
{
    /// <summary>
    /// Has to stay ahead of _diary: initialisers run in this order, and the diary's place is
    /// derived from the folder that is current once the fixture exists.
    /// </summary>
    private readonly LuaManagerFixture _fixture = new();
    private readonly string _diary = Path.Combine(Path.GetDirectoryName(Folders.Persistent)!, "diary.txt");

    public ScriptReachTests() => File.WriteAllText(_diary, "dear diary");

    public void Dispose() => _fixture.Dispose();

    /// <summary>Hands a path to every operation that reads a file, and answers what the scripts are told: seven lines.</summary>
    private string[] Read(string path)
    {
        // Some answers come through callbacks and some at once; pcall turns errors into answers
        // too. Line breaks are replaced so that each answer stays one line, and Heard gives empty
        // text until all seven are in.
        _fixture.Manager.LoadLuaContent($$"""
            local host, path, heard = CallHostFromLua, "{{path}}", {}
            local function hear(text) heard[#heard + 1] = text:gsub("\n", " ") end
            host.LuaLoadLocalFile(path, hear)
            host.SendWebRequest(path, path, hear, 5, 0)
            host.LuaRequestWebInfo(path, {}, {}, hear)
            host.LuaDownLoad(1, path, 1, function(done) hear("saved " .. tostring(done)) end)
            hear("length " .. tostring(select(2, pcall(host.GetFileLength, path))))
            hear("md5 " .. tostring(select(2, pcall(Util.md5file, path))))
            hear("upload " .. host.RequestUploadFile("http://127.0.0.1:1", "file", path, {}, {}))
            function Heard() return #heard == 7 and table.concat(heard, "\n") or "" end
            """, "reading");
        string heard = "";
        RunUntil(() => (heard = Util.Invoke<string>("Heard") ?? "") != "");
        return heard.Split('\n');
    }

    /// <summary>
    /// The same file as a plain path, with a scheme in either case, through a parent step, and with
    /// that step percent-encoded. DIARY and HOME are filled in later, since attributes take only
    /// constants.
    /// </summary>
    [Theory]
    [InlineData("DIARY")]
    [InlineData("file://DIARY")]
    [InlineData("FILE://DIARY")]
    [InlineData("HOME/../diary.txt")]
    [InlineData("file://HOME/%2e%2e/diary.txt")]
    public void ScriptsLearnNothingOfFilesOutsideTheClientsFolders(string path)
    {
        ExpectError("refused");
        string[] heard = Read(path.Replace("DIARY", _diary).Replace("HOME", Folders.Persistent));

        // "dear diary" has 10 characters, so "length 10" would give away its size.
        Assert.DoesNotContain(heard, line => line.Contains("dear") || line == "length 10" || line == "saved true");
        Assert.Equal(3, heard.Count(line => line.Contains("/dev/null/refused")));
        Assert.False(File.Exists(Path.Combine(Folders.Persistent, "diary.txt")));
    }

    [Fact]
    public void ScriptsReadTheClientsOwnFilesAndThoseThatThePlayerHasChosen()
    {
        ExpectError("refused");
        string own = Path.Combine(Folders.Persistent, "own.txt");
        File.WriteAllText(own, "own");
        // Looks for an answer that is exactly "own", the file's whole content.
        Assert.Contains("own", Read("file://" + own));

        ScriptReach.Allow(_diary);
        string[] heard = Read(_diary);
        Assert.Contains("length 10", heard);
        Assert.DoesNotContain(heard, line => line.StartsWith("upload") && line.Contains("/dev/null"));
    }

    [Fact]
    public void ScriptsUnpackNothingOutsideThePersistentFolder()
    {
        CallHostFromLua.DecompressConf(Folders.Persistent + "/../diary.txt", checkExist: 0);
        Assert.Equal("dear diary", File.ReadAllText(_diary));
        // The pattern finds the diary itself, which Skip passes over; anything more would be
        // something unpacked beside it.
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(_diary)!, "diary*.*").Skip(1));
    }
}
