namespace Client.UI;

/// <summary>Plays an emoji that is loaded by its name.</summary>
[Pending("ui/widgets/text")]
public sealed partial class UIEmojiController : Component
{
    public delegate Routine? EmojiLoadDelegate(string path, string name, DelegateDefine.PrefabResComplete callback);

    public static EmojiLoadDelegate? EmojiLoadFun;
    public static Action<string, string, SceneObject?>? EmojiAddCacheDelegate;
}
