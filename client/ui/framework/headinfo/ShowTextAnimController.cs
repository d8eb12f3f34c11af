using Engine.Animation;

namespace Client.UI;

/// <summary>Plays one of the clips of floating texts on its object.</summary>
public sealed class ShowTextAnimController : Component
{
    private string m_AnimName = "";
    private ClipPlayer? m_Animation;

    /// <summary>Plays a clip from its start on an object. The component is added if the object has none.</summary>
    public static ShowTextAnimController PlayOn(SceneObject obj, string? clipName)
    {
        var controller = obj.GetOrAddComponent<ShowTextAnimController>();
        controller.SetAnimClip(clipName);
        controller.Stop();
        controller.Play();
        return controller;
    }

    /// <summary>Sets the clip. If there is none with this name, nothing changes and the answer is null.</summary>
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

    /// <summary>Forgets the clip. The clip player keeps it for the next use.</summary>
    public void Clear()
    {
        m_AnimName = "";
        m_Animation = null;
    }
}
