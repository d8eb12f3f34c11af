namespace Engine.Assets;

/// <summary>
/// Creates a small object tree once, on a background thread. This compiles the code for creating trees, which would otherwise delay the frame in
/// which the game creates its first tree.
/// </summary>
internal sealed class TreeWarmUp : Component
{
    private static readonly Lazy<int> s_steps = new(Build);

    [Authored] private string _text = "";
    [Authored] private float _number;
    [Authored] private FramePhase _choice;
    [Authored] private Color _color;
    [Authored] private SceneObject? _object;
    [Authored] private List<float> _list = [];

    public static void Run() => _ = s_steps.Value;

    private static int Build()
    {
        var original = SceneObject.NewTemplate("trial");
        var part = new SceneObject("part", original.Transform).AddComponent<TreeWarmUp>();
        (part._text, part._number, part._choice, part._color, part._object) = ("text", 1, FramePhase.Update, Color.White, original);
        part._list.Add(1);
        return new TreeBuilder(TreeData.Of(original), new AssetLinks(null, "trial")).Build(asTemplate: true).Count();
    }
}
