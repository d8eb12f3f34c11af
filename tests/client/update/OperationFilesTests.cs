/*
 * Checks that a new oper_dat.zip replaces the files in the oper_dat folder when the archive is
 * good and leaves them alone when it is not. Publish writes an archive into a folder named after
 * its version, below the work folder that a local server hands out. Update then asks UpdateManager
 * for that version and runs frames until the log reports the end, and Files reads the outcome from
 * disk. UpdateManager is a shared instance, so the constructor points it at the server before a
 * test asks for anything.
 */
using System.IO.Compression;
using Client.Core;
using Client.Update;
using Engine;
using Engine.Device;
using Sample.Server;

namespace Tests;

/// <summary>The data of time-limited events, which is replaced while the game is played.</summary>
public sealed class OperationFilesTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly PublishServer _server;

    public OperationFilesTests()
    {
        FrameLoop.Reset();
        _server = PublishServer.Start(0, new Release { Folder = _client.Work });
        var update = UpdateManager.GetInstance();
        update.operConfResUpdateUrl = $"{_server.Address}/files";
        update.standbyOperConfResUpdateUrl = $"{_server.Address}/standby";
    }

    /// <summary>
    /// Sorted because the file system promises no order, and empty without the folder, so that a
    /// test can poll it before anything is unpacked.
    /// </summary>
    private static string[] Files => Directory.Exists(Path.Combine(Folders.Persistent, "oper_dat"))
        ? [.. Directory.GetFiles(Path.Combine(Folders.Persistent, "oper_dat")).Select(file => Path.GetFileName(file)!).Order()]
        : [];

    public void Dispose()
    {
        _server.Dispose();
        _client.Dispose();
    }

    [Fact]
    public void NewFilesReplaceTheOldOnesOnlyWhenTheyAreGood()
    {
        ExpectError("ZipToFile Error", "404 Not Found");
        Publish("1", "spring.bytes", "shared.bytes");
        Update("1");
        Assert.Equal(["shared.bytes", "spring.bytes"], Files);

        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(_client.Work, "2")).FullName, "oper_dat.zip"), "<html>Service unavailable</html>");
        Update("2");
        Assert.Equal(["shared.bytes", "spring.bytes"], Files);

        Publish("3", "summer.bytes", "shared.bytes");
        // A single 404 does not stop version 3, as a further request brings the archive. Its
        // content replaces the folder's, so spring.bytes is gone afterwards.
        _server.Faults.Plan("/files/3", WebFault.Missing, times: 1);
        Update("3");
        Assert.Equal(["shared.bytes", "summer.bytes"], Files);

        // The entry is named oper_dat/../../outside.bytes, which would land one folder above the
        // one that holds oper_dat.
        Publish("4", "../../outside.bytes");
        Update("4");
        Assert.Equal(["shared.bytes", "summer.bytes"], Files);
        Assert.False(File.Exists(Path.Combine(_client.Work, "outside.bytes")));
    }

    [Theory]
    [InlineData()]
    [InlineData("spring.bytes")]
    [InlineData("oper_conf_files.txt")]
    public void WhatIsMissingIsUnpackedAtTheNextStart(params string[] left)
    {
        Publish("1", "spring.bytes", "oper_conf_files.txt");
        File.Copy(Path.Combine(_client.Work, "1", "oper_dat.zip"), Path.Combine(Folders.Persistent, "oper_dat.zip"));
        foreach (string name in left)
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folders.Persistent, "oper_dat")).FullName, name), "spring.bytes 7 abc");

        // The device already claims version 1, so missing files, not a newer version, have to
        // start the unpacking.
        ClientVersion.operConfVersion = "1";
        UpdateManager.GetInstance().CheckOperConfUpdate("1");
        RunUntil(() => Files.Length == 2);
    }

    private void Publish(string version, params string[] names)
    {
        string archive = Path.Combine(Directory.CreateDirectory(Path.Combine(_client.Work, version)).FullName, "oper_dat.zip");
        // Disposed when the method returns, which writes the archive's directory; until then the
        // file is no readable zip.
        using var zip = new ZipArchive(File.Create(archive), ZipArchiveMode.Create);
        foreach (string name in names)
            using (var entry = zip.CreateEntry($"oper_dat/{name}").Open())
                entry.Write("content"u8);
    }

    private void Update(string version)
    {
        int ended = 0;
        void Listen(LogLine line) => ended += line.Text.Contains("oper_conf更新结束") ? 1 : 0;
        // Subscribed before the check starts, so that an end logged at once counts too. A second
        // end seen by then fails the test.
        Log.Line += Listen;
        UpdateManager.GetInstance().CheckOperConfUpdate(version);
        RunUntil(() => ended > 0);
        Log.Line -= Listen;
        Assert.Equal(1, ended);
    }
}
