namespace Engine.Assets;

/// <summary>What a bundle's index tells about one of its assets.</summary>
/// <param name="ClassName">Where the kind alone doesn't tell the class, otherwise empty.</param>
public sealed record AssetInfo(string Kind, string ClassName, string Name)
{
    /// <summary>Whether the asset can be given to a field of a type. A component stands for the template that has it.</summary>
    public bool CanBe(Type wanted)
    {
        var made = ClassName.Length > 0 ? ContentClasses.Find(ClassName) : AssetKinds.Find(Kind)?.Type;
        return wanted.IsAssignableFrom(made) || made == typeof(SceneObject) && typeof(Component).IsAssignableFrom(wanted);
    }
}
