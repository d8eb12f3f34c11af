using System.Numerics;
using Engine.Animation;
using Engine.Audio;
using Engine.Rendering;

namespace Solen.Common.Resource;

// The objects of the scene: their quality, and what scripts and servers switch, play and move.
public sealed partial class SceneResManager
{
    public const string s_DynamicTag = "Dynamic_Obj";
    public const int s_CombineVertexCount = 1024;
    private const string MovingGroundTag = "MobileGround";

    public static EDeviceLevel s_QualityLevel = EDeviceLevel.Gao;

    private NodeLevelInfo? m_NodeLevelInfo;

    /// <summary>What the scene itself plays, with the volumes that its author has given.</summary>
    private List<(AudioSource Source, float Volume)>? m_AudioSourceList;

    /// <summary>The root of the scene that stands.</summary>
    public NodeLevelInfo? nodeLevelInfo => m_NodeLevelInfo.OrNull();

    /// <summary>Takes over the root of a scene that was just loaded.</summary>
    public void HandleLoadRes()
    {
        if (SceneObject.Find(ResourceConst.SceneInfo_Root) is not { } root)
            return;
        m_AudioSourceList = root.GetComponentsInChildren<AudioSource>().ConvertAll(static source => (source, source.Volume));
        OnMusicVolumeChange(SoundManager.GetInstance().heardSoundVolume);

        m_NodeLevelInfo = root.GetComponent<NodeLevelInfo>();
        if (m_NodeLevelInfo == null)
            return;
        m_NodeLevelInfo.SetSceneQualityLevel(s_QualityLevel);
        m_NodeLevelInfo.StartDynamicLoadNode(enable_fx: true);
    }

    public void SetSceneQuality(EDeviceLevel qualityType)
    {
        if (qualityType == s_QualityLevel)
            return;
        s_QualityLevel = qualityType;
        nodeLevelInfo?.SetSceneQualityLevel(qualityType);
    }

    /// <summary>The ambience of the scene grows and falls with the other sounds.</summary>
    public void OnMusicVolumeChange(float volume)
    {
        foreach (var (source, authored) in m_AudioSourceList ?? [])
            if (source.IsAlive())
                source.Volume = authored * volume;
    }

    /// <summary>Switches objects below the root, by their paths.</summary>
    public void DisableObjs(IReadOnlyList<string>? paths, bool disable)
    {
        foreach (string path in paths ?? [])
            FindBelowRoot(path)?.SetActive(!disable);
    }

    /// <summary>Switches one object, by its name or else by its number in the scene's list.</summary>
    public void DisableObjs(int index, string? name, bool disable)
    {
        if (string.IsNullOrEmpty(name))
            SceneNodes.GetSceneNodeByIndex(index)?.SetActive(!disable);
        else if (SceneNodes.GetSceneNodeByName(name) is { } node)
            node.SetActive(!disable);
        else if (FindBelowRoot(name) is { } child)
        {
            child.SetActive(!disable);
            EntityManager.GetInstance().SetPosChanged();
        }
    }

    public void PlaySceneObjAnimator(int index, string? objName, string stateName, float crossFadeTime)
    {
        if (FindNode(index, objName)?.GetComponentInChildren<Animator>() is not { } animator)
            return;
        if (crossFadeTime > 0)
            animator.CrossFadeSeconds(stateName, crossFadeTime);
        else
            animator.Play(stateName);
    }

    /// <param name="isLocal">Relative to its parent. An object without a name is always placed in the world.</param>
    public void SetSceneObjPostion(int index, string? objName, float x, float y, float z, bool isLocal)
    {
        if (FindNode(index, objName) is not { } node)
            return;
        var place = new Vector3(x, y, z);
        if (string.IsNullOrEmpty(objName))
        {
            node.Transform.Position = place;
            return;
        }
        if (isLocal)
            node.Transform.LocalPosition = place;
        else
            node.Transform.Position = place;
        EntityManager.GetInstance().SetPosChanged();
    }

    /// <summary>From now on the small things of the scene that never move are drawn together as far as they share a material.</summary>
    public void CombineMesh()
    {
        if (nodeLevelInfo is { } root)
            StaticBatch.Combine(root.Owner.GetComponentsInChildren<MeshRenderer>().Where(IsSmallAndStatic), root.Owner);
    }

    private static bool IsSmallAndStatic(MeshRenderer renderer)
        => renderer is { IsStatic: true, MaterialCount: 1, Owner.Tag: not (s_DynamicTag or MovingGroundTag) } && (renderer.Mesh?.VertexCount ?? 0) <= s_CombineVertexCount;

    private SceneObject? FindNode(int index, string? name)
        => string.IsNullOrEmpty(name) ? SceneNodes.GetSceneNodeByIndex(index) : SceneNodes.GetSceneNodeByName(name) ?? FindBelowRoot(name);

    private SceneObject? FindBelowRoot(string path) => nodeLevelInfo?.Transform.Find(path)?.Owner;
}
