using System.Security.Cryptography;
using Engine;
using Engine.Assets;
using Engine.Navigation;
using Engine.Physics;

namespace Tools.Builder.Text;

/// <summary>
/// Creates the navigation mesh for scenes that contain a <see cref="SceneNavigation"/>. It is calculated from the scene's colliders and navigation
/// marks. That takes a minute for a large scene, so the mesh of the last build is used again while these are the same.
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
        byte[] solids = bundle.ToArray();
        string[] made = [.. bundle.Dependencies.Select(name => Path.Combine(into.Compiler.PackageFolder, name))];
        into.Needs.Contents.UnionWith(bundle.Dependencies);
        string stamp = FileSums.OfText([into.Compiler.Code, Convert.ToHexStringLower(SHA256.HashData(solids)), .. made.Select(into.Compiler.Sums.Of)]);

        NavMesh mesh = into.Compiler.FindGround(stamp) ?? Calculate(solids, made);
        mesh.Name = sceneName + " ground";
        into.Grounds[stamp] = mesh.Name;
        into.Writer.Add(mesh);
        string field = AuthoredClass.NameOf(s_navigation.Fields.First(f => f.FieldType == typeof(NavMesh)));
        navigation.Fields.Add(field, DataValue.Of(AssetAddresses.Find(mesh)));
    }

    /// <param name="needed">The files of the bundles to which the solids refer.</param>
    private static NavMesh Calculate(byte[] solids, string[] needed)
    {
        List<Bundle> open = [.. needed.Select(Bundle.Open).OfType<Bundle>(), Bundle.Open(solids)!];
        var builder = new NavMeshBuilder(new NavBuildSettings());
        builder.AddTree(open[^1].Load<SceneObject>("solids")!);
        NavMesh mesh = builder.Build();
        open.ForEach(b => b.Close(withAssets: true));
        return mesh;
    }

    /// <summary>
    /// Returns a copy of the scene's solid objects below a single one, with only the components that the navigation mesh depends on. So it stays the
    /// same when something else in the scene changes.
    /// </summary>
    private static TreeData OnlySolids(TreeData scene)
    {
        bool[] isSolid = [.. scene.Objects.Select(o => o.Components.Exists(c => IsNeeded(ContentClasses.Find(c.ClassName))))];
        for (int i = isSolid.Length - 1; i >= 0; i--)
            if (isSolid[i] && scene.Objects[i].Parent >= 0)
                isSolid[scene.Objects[i].Parent] = true;

        var solids = new TreeData();
        solids.Objects.Add(new ObjectData { Name = "scene" });
        int[] places = new int[isSolid.Length];
        for (int i = 0; i < isSolid.Length; i++)
        {
            if (!isSolid[i])
                continue;
            ObjectData o = scene.Objects[i];
            var copy = new ObjectData { Parent = o.Parent < 0 ? 0 : places[o.Parent], Active = o.Active, Layer = o.Layer, Position = o.Position, Rotation = o.Rotation, Scale = o.Scale };
            copy.Components.AddRange(o.Components.Where((c, at) => at == 0 || IsNeeded(ContentClasses.Find(c.ClassName))));
            places[i] = solids.Objects.Count;
            solids.Objects.Add(copy);
        }
        return solids;
    }

    private static bool IsNeeded(Type? type) => typeof(Collider).IsAssignableFrom(type) || type == typeof(Body) || type == typeof(NavigationMark);
}
