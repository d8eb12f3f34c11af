namespace Client.Platform;

/// <summary>Reports an event of the client's own code both to analytics and to the publisher's report service.</summary>
public sealed class UmengDataManager : Singleton<UmengDataManager>
{
    private const string ClickEvent = "click_key_ui";

    private static bool sInit;

    /// <summary>Clicks are reported only while this is set.</summary>
    public static bool uiClickOff;

    public static bool is_init => sInit;

    public static void InitData() => (sInit, uiClickOff) = (true, false);

    /// <summary>Keys and values stand side by side; a pair that lacks either is left out.</summary>
    public static void OnEvent(string actionId, string?[]? key, object?[]? value)
    {
        if (!uiClickOff && actionId == ClickEvent)
            return;
        Dictionary<string, object?> properties = [];
        foreach (var (name, content) in (key ?? []).Zip(value ?? []))
            if (name != null && content != null)
                properties[name] = content;
        if (properties.Count == 0)
            properties["default"] = "default";

        TAManager.TATrackEvent(actionId, properties);
        Zk_WebRequest.Report2Background(actionId);
    }

    public static void SendException2TalkingDataOrCrasheye(string stacktrace) => TAManager.T7BaseErrorLog(stacktrace);
}
