/*
 * Joins the host and commander rooms, adds sound effects to the voice and asks the service about
 * speakers. The room ids are set from outside before a join, which goes through Join and Leave and
 * so shares their state and time limit. Questions leave through RequestAnchorData, and their
 * answers arrive later as text in OnRequestRestApi, which hands them to the scripts.
 */
namespace Client.Platform;

// Rooms in which one speaks for many to hear, and what the speaker can add to the voice.
public sealed partial class RealTimeVoiceYouMe
{
    private const string AnchorQuery = "query_anchor_info";
    private const string SpeakersQuery = "get_talk_speaker_list_on_a_channel";

    public string hostRoomID = "";
    public string commanderRoomID = "";

    // These two have no work: the service needs no connection before a room, and carries no texts.
    public void Connect() { }

    public void SendTextMessageToAnchor(string text) { }

    public void OnClickButtonReturn() => Service.UnInit();

    public void JoinHostRoom(bool asHost) => JoinOrLeave(hostRoomID, asHost ? EVoiceRole.Host : EVoiceRole.Listener);

    public void JoinCommanderRoom(bool asCommander) => JoinOrLeave(commanderRoomID, asCommander ? EVoiceRole.Commander : EVoiceRole.Listener);

    public void SetHeadsetMonitor(bool isOn) => Service.MonitorsHeadset = isOn;

    public void SetReverb(bool isOn) => Service.HasReverb = isOn;

    /// <param name="path">Null ends it.</param>
    public void SetBackgroundMusic(string? path) => Service.BackgroundMusic = path;

    public void SetBackgroundMusicVolume(int volume) => Service.BackgroundMusicVolume = volume;

    public void RequestAnchorData(string? command, string? body, ref int requestId)
    {
        // The request is sent from within the log text, so removing the log line would stop it.
        // Without a command or body, requestId stays as it was.
        if (!string.IsNullOrEmpty(command) && !string.IsNullOrEmpty(body))
            Log.Info($"Asking the voice service for {command}: {Service.RequestRestApi(command, body, ref requestId)}");
    }

    private void JoinOrLeave(string room, EVoiceRole role)
    {
        // A refused join leaves all rooms, not just this one.
        if (!Join(room, role))
            Leave();
    }

    [Callable]
    private void OnRequestRestApi(string message)
    {
        // At most three parts, so that commas inside the JSON survive: "7,0,{a,b}" gives "7", "0"
        // and "{a,b}". Any second part but "0" counts as failure.
        if (message.Split(',', 3) is not [_, "0", var json] || SdkJson.ReadObject(json) is not { } answer)
        {
            Log.Warning($"The voice service did not answer a question: {message}");
            return;
        }
        string query = answer.Text("query"), result = answer.Text("result");
        // The speakers' result is passed on as raw text, while an anchor's is JSON within JSON and
        // is read again.
        if (query.Contains(SpeakersQuery, StringComparison.Ordinal))
            CallLuaMethodManager.AllSpeakAnchorListCallBack(result);
        else if (query.Contains(AnchorQuery, StringComparison.Ordinal) && SdkJson.ReadObject(result) is { } anchor)
            CallLuaMethodManager.AnchorDataCallBack(anchor.Text("id"), anchor.Text("name"), anchor.Text("head"), anchor.Text("room"), anchor.Text("about"));
    }
}
