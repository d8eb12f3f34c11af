namespace Client.Resource;

/// <summary>An effect of a scene and the object it belongs to.</summary>
[Authored]
public sealed class SceneFxInfo
{
    public SceneObject? m_Obj;
    public string m_FxName = "";
}
