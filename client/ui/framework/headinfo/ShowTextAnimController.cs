using Engine.Animation;

namespace Client.UI;

/// <summary>Plays one of the clips of floating texts on its object.</summary>
public sealed class ShowTextAnimController : Component
{
    private string m_AnimName = "";
    private ClipPlayer? m_Animation;

    /// <summary>Plays a clip from its start on an object, which gets the component if it has none.</summary>
    public static ShowTextAnimController PlayOn(SceneObject obj, string? clipName)
    {
        var controller = obj.GetOrAddComponent<ShowTextAnimController>();
        controller.SetAnimClip(clipName);
        controller.Stop();
        controller.Play();
        return controller;
    }

    /// <summary>Null, and nothing changes, when there is no such clip.</summary>
    public ClipPlayer? SetAnimClip(string? clipName)
    {
        if (HeadInfoManager.GetInstance().GetFloatTextAnimClip(clipName) is not { } clip)
            return null;
        m_Animation = Owner.GetOrAddComponent<ClipPlayer>();
        if (clipName == m_AnimName)
            return m_Animation;
        if (m_AnimName != "")
            m_Animation.RemoveClip(m_AnimName);
        m_AnimName = clipName!;
        if (m_Animation.GetClip(m_AnimName) == null)
            m_Animation.AddClip(clip, m_AnimName);
        return m_Animation;
    }

    public void Play() => m_Animation?.Play(m_AnimName);

    public void Stop() => m_Animation?.Stop();

    public bool IsAnimEnd() => m_Animation?.IsPlayingClip(m_AnimName) != true;

    /// <summary>Forgets its clip; the player keeps it for the next use.</summary>
    public void Clear()
    {
        m_AnimName = "";
        m_Animation = null;
    }
}
