using Engine.Animation;
using Engine.Assets;
using Engine.Audio;
using Engine.Rendering;

namespace Tools.Builder.Text;

/// <summary>
/// Reads one type of asset from authored files. To add a type, derive a class from this one and add it to <see cref="All"/>. An asset begins with the
/// word for its type: `material gold { … }`.
/// </summary>
internal abstract class AssetText
{
    public static readonly IReadOnlyDictionary<string, AssetText> All = new AssetText[]
    {
        new TemplateText(),
        new SceneText(),
        new MaterialText(),
        new ShaderText(),
        new TextAssetText(),
        new ClipText(),
        new FontText(),
        new DataText("controller", typeof(AnimationController)),
        new DataText("timeline", typeof(Timeline)),
        new DataText("mixer", typeof(AudioMixer)),
        new DataText("profile", typeof(PostProfile)),
        new DataText(),
    }.ToDictionary(text => text.Word);

    public abstract string Word { get; }

    /// <summary>
    /// Returns the name and type of the asset. This is called for all assets before any of them is read, because they can refer to each other.
    /// </summary>
    public virtual AssetInfo Describe(SourceItem item, TextBundle into) => new(Word, "", item.TakeName());

    public abstract void Read(SourceItem item, TextBundle into);
}
