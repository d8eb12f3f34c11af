namespace Client.Platform;

/// <summary>The languages of the pages of the PC publisher's library.</summary>
public enum LumoLanguage
{
    defaultConfig,
    zhCn,
    enUs,
    zhTw,
    jaJp,
    koKr,
    frFr,
    trTr,
    deDe,
    esEs,
    ruRu,
    ptPt,
}
