/*
 * Writes and reads private talks as files below the persistent folder, in a folder for the
 * player's own id 77 with one file for each peer. Saving merges the stored lines with the new ones
 * and cuts them to the configured number, which is three here. The tests also cover a file that is
 * locked and peer names that hold a path.
 */
using Client.Config;
using Client.Script;
using Engine.Device;

namespace Tests;

public sealed class PrivateChatTests : IDisposable
{
    private readonly PlatformFixture _fixture = new();

    /// <summary>
    /// The fixture's field is initialised before this body runs, so the settings exist by now.
    /// </summary>
    public PrivateChatTests() => SettingMgr.GetInstance().cfg_setting!.common!.private_chat_num = 3;

    public void Dispose() => _fixture.Dispose();

    private static string Read(string peer)
    {
        PanelManager.ReadChatLog(peer, out string text);
        return text;
    }

    [Fact]
    public void TheNewestLinesOfATalkAreKept()
    {
        PanelManager.SaveChatLog("5", "茶\n");
        PanelManager.SaveChatLog("5", "b");
        Assert.Equal("茶\nb", Read("5"));

        // A line break is put between the old and the new text where the old one lacks it, and
        // "茶", the oldest of four lines, is dropped.
        PanelManager.SaveChatLog("5", "c\nd");
        Assert.Equal("b\nc\nd", Read("5"));
        // The limit also holds within one save: of 1 to 4, the last three stay.
        PanelManager.SaveChatLog("5", "1\n2\n3\n4");
        Assert.Equal("2\n3\n4", Read("5"));

        PanelManager.ClearChatLog("5");
        PanelManager.SaveChatLog("6", "c");
        PanelManager.DeleteFile("5");
        Assert.Equal(("", "c"), (Read("5"), Read("6")));
        Assert.Equal($"{Folders.Persistent}/chatlog/ChatInfo/77/6.txt", Assert.Single(Directory.GetFiles(Folders.Persistent + "/chatlog", "*", SearchOption.AllDirectories)));
    }

    [Fact]
    public void ATalkThatCannotBeReadNowIsNotReplaced()
    {
        ExpectError("Not File");
        PanelManager.SaveChatLog("5", "a");
        // The open handle shares nothing, so the old text cannot be read. Saving just "b" would
        // lose it, therefore the save is given up.
        using (File.Open($"{Folders.Persistent}/chatlog/ChatInfo/77/5.txt", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            PanelManager.SaveChatLog("5", "b");
        Assert.Equal("a", Read("5"));
    }

    [Theory]
    [InlineData("../6")]
    [InlineData("/tmp/6")]
    [InlineData(@"..\6")]
    public void APeersNameCannotLeadToAnotherFile(string peer)
    {
        PanelManager.SaveChatLog("6", "c");
        // Puts a file exactly where "../6" would lead, so that reading, saving, clearing or
        // deleting through the name would show.
        File.Copy($"{Folders.Persistent}/chatlog/ChatInfo/77/6.txt", $"{Folders.Persistent}/chatlog/ChatInfo/6.txt");

        Assert.Equal("", Read(peer));
        PanelManager.SaveChatLog(peer, "stolen");
        PanelManager.ClearChatLog(peer);
        PanelManager.DeleteFile(peer);

        Assert.Equal("c", File.ReadAllText($"{Folders.Persistent}/chatlog/ChatInfo/6.txt"));
    }
}
