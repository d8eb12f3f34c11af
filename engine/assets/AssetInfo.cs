namespace Engine.Assets;

/// <summary>The information about an asset in the index of its bundle.</summary>
/// <param name="ClassName">Only set when the kind alone doesn't determine the class.</param>
public sealed record AssetInfo(string Kind, string ClassName, string Name)
{
    /// <summary>
    /// True when the asset can be assigned to a field of this type. For a component, this is the case when the asset is a template, because the
    /// component can be on it.
    /// </summary>
    public bool CanBe(Type wanted)
    {
        var made = ClassName.Length > 0 ? ContentClasses.Find(ClassName) : AssetKinds.Find(Kind)?.Type;
        return wanted.IsAssignableFrom(made) || made == typeof(SceneObject) && typeof(Component).IsAssignableFrom(wanted);
    }
}
