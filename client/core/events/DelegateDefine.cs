namespace Client.Core;

/// <summary>Kinds of callbacks that several subsystems share.</summary>
public static class DelegateDefine
{
    /// <summary>Gets an object that was asked for, or null. Answers whether it keeps it.</summary>
    public delegate bool PrefabResComplete(string name, SceneObject? prefab);
}
