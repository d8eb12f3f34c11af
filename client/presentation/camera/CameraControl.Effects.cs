using Engine.Animation;

namespace Client.Presentation;

// The camera's effects for skills: animation clips and the radial blur.
public sealed partial class CameraControl
{
    private ClipPlayer? m_RootAnimation;
    private ClipPlayer? m_Animation;

    /// <summary>Plays a clip on the main camera's object, or on the root object above it.</summary>
    public void PlayAnimationClip(string animName, bool isRoot)
    {
        var player = isRoot
            ? m_RootAnimation ??= mainCameraRoot.OrNull()?.GetOrAddComponent<ClipPlayer>()
            : m_Animation ??= mainCamera.OrNull()?.Owner.GetOrAddComponent<ClipPlayer>();
        if (!player.IsAlive())
            return;
        if (!player.GetClip(animName).IsAlive())
        {
            if (GetCameraAniAction?.Invoke(animName) is not { } clip)
                return;
            player.AddClip(clip, animName);
        }
        StopAnimationClip(isRoot);
        player.Play(animName);
    }

    /// <summary>Stops the clip, and undoes how it has moved and turned its object relative to the parent.</summary>
    public void StopAnimationClip(bool isRoot)
    {
        (isRoot ? m_RootAnimation : m_Animation).OrNull()?.Stop();
        (isRoot ? mainCameraRoot : mainCamera.OrNull()?.Owner).OrNull()?.Transform.ResetLocal();
    }

    public void OpenRadialBlurEffect(float factor)
    {
        if (!mainCamera.IsAlive())
            return;
        RenderFeature_RadialBlur.AddCamera(mainCamera);
        RenderPipelineSetting.RadialBlurEffect(open: true, factor);
    }

    public void StopRadialBlurEffect()
    {
        if (mainCamera.IsAlive())
            RenderFeature_RadialBlur.RemoveCamera(mainCamera);
        RenderPipelineSetting.RadialBlurEffect(open: false, factor: 0);
    }
}
