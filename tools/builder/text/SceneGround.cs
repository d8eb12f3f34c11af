using Engine;
using Engine.Assets;
using Engine.Navigation;
using Engine.Physics;

namespace Tools.Builder.Text;

/// <summary>
/// Creates the navigation mesh for scenes that contain a <see cref="SceneNavigation"/>. It is calculated from the scene's colliders and navigation
/// marks.
/// </summary>
internal static class SceneGround
{
    private static readonly AuthoredClass s_navigation = AuthoredClass.Of(typeof(SceneNavigation));

    public static void Add(string sceneName, TreeData scene, TextBundle into)
    {
        if (scene.Objects.SelectMany(o => o.Components).FirstOrDefault(c => c.ClassName == s_navigation.Type.FullName) is not { } navigation)
            return;

        var bundle = new BundleWriter("ground");
        bundle.AddTemplate("solids", OnlySolids(scene));
        byte[] bytes = bundle.ToArray();
        List<Bundle> open = into.Templates.OpenBuilt(bundle.Dependencies);
        open.Add(Bundle.Open(bytes)!);

        var builder = new NavMeshBuilder(new NavBuildSettings());
        builder.AddTree(open[^1].Load<SceneObject>("solids")!);
        NavMesh mesh = builder.Build();
        open.ForEach(b => b.Close(withAssets: true));

        mesh.Name = sceneName + " ground";
        into.Writer.Add(mesh);
        string field = AuthoredClass.NameOf(s_navigation.Fields.First(f => f.FieldType == typeof(NavMesh)));
        navigation.Fields.Add(field, DataValue.Of(AssetAddresses.Find(mesh)));
    }

    /// <summary>Returns a copy of the scene's objects below a single one, with only the components that the navigation mesh depends on.</summary>
    private static TreeData OnlySolids(TreeData scene)
    {
        var solids = new TreeData();
        solids.Objects.Add(new ObjectData { Name = "scene" });
        foreach (ObjectData o in scene.Objects)
        {
            var copy = new ObjectData { Name = o.Name, Parent = o.Parent + 1, Active = o.Active, Layer = o.Layer, Position = o.Position, Rotation = o.Rotation, Scale = o.Scale };
            copy.Components.AddRange(o.Components.Where((c, i) => i == 0 || IsNeeded(ContentClasses.Find(c.ClassName))));
            solids.Objects.Add(copy);
        }
        return solids;
    }

    private static bool IsNeeded(Type? type) => typeof(Collider).IsAssignableFrom(type) || type == typeof(Body) || type == typeof(NavigationMark);
}
