namespace Portal;

/// <summary>A scene and the portals that lead out of it.</summary>
public sealed record ScenePortalsInfo(int sceneID, List<PortalInfo> portalInfoList);
