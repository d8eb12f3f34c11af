using Engine.Animation;

namespace Client.Actor;

/// <summary>The cache of the clips of models, by "folder/clip", and of those made from motion-capture files.</summary>
public sealed class ActorAnimResManager : ActorResManager<ActorAnimResManager>
{
    public override EActorResType GetActorResType() => EActorResType.EActorRes_Animation;

    /// <summary>The clip of a motion-capture file, with one more user who must give it back; null, and no user, if it can't be read.</summary>
    public AnimationClip? LoadVizovaAnim(string? key, SceneObject? parent)
    {
        if (string.IsNullOrEmpty(key))
            return null;
        if (GetActorResTemplate(key) == null && ReadMotionFile(key) is { } read)
            AddActorResTemplete(key, read);
        if (GetActorResTemplate(key) is not AnimationClip clip)
            return null;
        LoadRes(key, parent, EActorType.EActor_Character, EAssetType.EAsset_Actor, callback: null);
        return clip;
    }

    protected override void OnActorResComplete(AssetResource resource) => AddActorResTemplete(resource.ResourceName, resource.GetMainObject<AnimationClip>());

    private static AnimationClip? ReadMotionFile(string key)
    {
        // These names come from other players, and must not lead to another folder.
        if (key.AsSpan().ContainsAny('/', '\\') || ResourceConst.GetVizovaAnimPath(key) is not { Length: > 0 } path)
            return null;
        try
        {
            var reader = new BPPReader();
            if (reader.LoadBppBin(File.ReadAllBytes(path)) && reader.CreateTposeAnim_BPP() is { } clip)
            {
                clip.Name = key;
                return clip;
            }

            // Without the damaged file the motion is fetched anew when it is next asked for.
            File.Delete(path);
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Once(LogLevel.Warning, $"The motion \"{key}\" can't be read: {exception.Message}");
            return null;
        }
    }
}
