using Engine.Animation;
using Engine.Assets;
using Engine.Audio;
using Engine.Rendering;

namespace Tools.Builder.Text;

/// <summary>
/// Reads one kind of asset from authored files. To add one, derive from this and list it in <see cref="All"/>.
/// An asset begins with the word of its kind: `material gold { … }`.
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

    /// <summary>What others may know of the asset before any is read, since they may refer to each other.</summary>
    public virtual AssetInfo Describe(SourceItem item, TextBundle into) => new(Word, "", item.TakeName());

    public abstract void Read(SourceItem item, TextBundle into);
}
