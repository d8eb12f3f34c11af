/*
 * Holds one list of bones and derives from it their places, their paths and the scene objects of a
 * figure. The mesh and the clips read the same list, so a changed name or place reaches all of
 * them. Each entry must come after its parent, since PlaceAll and AddTo look the parent up while
 * they walk the list.
 */
using System.Numerics;
using Engine;

namespace Sample.Characters;

/// <summary>The skeleton of all figures, about 1.7 metres tall, arms half spread. In this pose no bone is turned.</summary>
public static class FigureBones
{
    public const string Root = "Bip001";

    /// <summary>Name, parent and place beside the parent. Parents come first.</summary>
    public static readonly (string Name, string Parent, Vector3 Place)[] All = [.. Make()];

    /// <summary>
    /// Static fields are set in the order of the text, so All has to stand above the two tables
    /// made from it.
    /// </summary>
    private static readonly Dictionary<string, Vector3> s_places = PlaceAll();
    private static readonly Dictionary<string, string> s_paths = All.ToDictionary(b => b.Name, b => PathTo(b.Name));

    /// <summary>Where a bone stands in the figure's own space.</summary>
    public static Vector3 PlaceOf(string bone) => s_places[bone];

    /// <summary>The path below the figure, as clips need it.</summary>
    public static string PathOf(string bone) => s_paths[bone];

    /// <summary>
    /// Gives an empty string for the root and null for a name that is not in the list.
    /// </summary>
    public static string ParentOf(string bone) => Array.Find(All, b => b.Name == bone).Parent;

    /// <summary>Adds the bones below an object.</summary>
    public static void AddTo(Transform figure)
    {
        // The empty name stands for the figure itself, so the root needs no special case.
        var made = new Dictionary<string, Transform> { [""] = figure };
        foreach (var (name, parent, place) in All)
        {
            var bone = new SceneObject(name, made[parent]).Transform;
            // Only the place is set. The bind poses in FigureMesh are plain shifts and rely on
            // bones that are not turned.
            bone.LocalPosition = place;
            made[name] = bone;
        }
    }

    private static IEnumerable<(string, string, Vector3)> Make()
    {
        yield return (Root, "", new Vector3(0, 0.93f, 0));
        yield return ("Bip001 Pelvis", Root, Vector3.Zero);
        yield return ("Bip001 Spine", "Bip001 Pelvis", new Vector3(0, 0.1f, 0));
        yield return ("Bip001 Spine1", "Bip001 Spine", new Vector3(0, 0.15f, -0.005f));
        yield return ("Bip001 Neck", "Bip001 Spine1", new Vector3(0, 0.23f, -0.01f));
        yield return ("Bip001 Head", "Bip001 Neck", new Vector3(0, 0.08f, 0.01f));
        foreach (var (side, x) in new[] { ("L", -1f), ("R", 1f) })
        {
            // Both arm bones follow this line, about 42 degrees away from straight down.
            var down = Vector3.Normalize(new Vector3(x, -1.1f, 0));
            yield return ($"Bip001 {side} Clavicle", "Bip001 Spine1", new Vector3(0.035f * x, 0.17f, 0));
            yield return ($"Bip001 {side} UpperArm", $"Bip001 {side} Clavicle", new Vector3(0.115f * x, 0, 0));
            yield return ($"Bip001 {side} Forearm", $"Bip001 {side} UpperArm", down * 0.25f);
            yield return ($"Bip001 {side} Hand", $"Bip001 {side} Forearm", down * 0.23f);
            yield return ($"Bip001 {side} Thigh", "Bip001 Pelvis", new Vector3(0.085f * x, -0.03f, 0));
            yield return ($"Bip001 {side} Calf", $"Bip001 {side} Thigh", new Vector3(0.005f * x, -0.42f, 0.01f));
            yield return ($"Bip001 {side} Foot", $"Bip001 {side} Calf", new Vector3(0, -0.4f, -0.02f));
            yield return ($"Bip001 {side} Toe0", $"Bip001 {side} Foot", new Vector3(0, -0.05f, 0.12f));
        }
        // Each bone hangs from the one before. The fifth carries no clay of its own and only marks
        // where the fourth tress ends.
        for (int i = 0; i < 5; i++)
            yield return ($"hair{i}", i == 0 ? "Bip001 Head" : $"hair{i - 1}", i == 0 ? new Vector3(0, 0.17f, -0.11f) : new Vector3(0, -0.085f, -0.022f));
        // Two chains side by side, at X -0.035 and 0.035, built like the hair.
        for (int strip = 0; strip < 2; strip++)
            for (int i = 0; i < 5; i++)
                yield return ($"sash{strip}{i}", i == 0 ? "Bip001 Pelvis" : $"sash{strip}{i - 1}", i == 0 ? new Vector3(strip * 0.07f - 0.035f, 0.07f, -0.135f) : new Vector3(0, -0.11f, -0.012f));
    }

    /// <summary>
    /// Adding up the steps is enough because no bone is turned: Spine1 stands at 0.93 + 0 + 0.1 +
    /// 0.15 = 1.18 in height.
    /// </summary>
    private static Dictionary<string, Vector3> PlaceAll()
    {
        var places = new Dictionary<string, Vector3> { [""] = Vector3.Zero };
        foreach (var (name, parent, place) in All)
            places[name] = places[parent] + place;
        return places;
    }

    /// <summary>
    /// Climbs to the root and joins the names on the way back, as in "Bip001/Bip001 Pelvis/Bip001
    /// Spine".
    /// </summary>
    private static string PathTo(string bone)
    {
        string parent = ParentOf(bone);
        return parent.Length == 0 ? bone : PathTo(parent) + "/" + bone;
    }
}
