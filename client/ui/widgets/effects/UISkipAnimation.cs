using System.Numerics;
using Engine.Animation;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Lets the player skip the animation of its object with a click, once it has played for a while. An invisible image
/// catches the clicks during the animation.
/// </summary>
public sealed class UISkipAnimation : Component
{
    private const float MaskSize = 10000;

    [Authored] public float mCanSkipDelay;
    [Authored] public SceneObject? mMaskObj;

    private float mTimer;
    private ClipPlayer? mAnim;
    private bool isPlaying;

    public void OnClick()
    {
        if (mTimer < mCanSkipDelay || !mAnim.IsAlive())
            return;
        foreach (var state in mAnim.States)
            state.NormalizedTime = 1;
        Show(playing: false);
    }

    protected override void OnStarted()
    {
        if (!mMaskObj.IsAlive())
        {
            var sheet = YuloTools.AddChild<Image>(Owner, "AutoCreate_Mask");
            (sheet.Color, sheet.RectTransform.SizeDelta, mMaskObj) = (Color.Clear, new Vector2(MaskSize), sheet.Owner);
        }
        EventTriggerListener.Get(mMaskObj).onClick.Add(OnClick);
        mAnim = GetComponent<ClipPlayer>();
        Show(playing: false);
    }

    protected override void OnEnabled() => Show(playing: false);

    protected override void OnUpdate()
    {
        if (!mAnim.IsAlive())
            return;
        if (mAnim.IsPlaying != isPlaying)
            Show(!isPlaying);
        if (isPlaying)
            mTimer += Time.Delta;
    }

    private void Show(bool playing)
    {
        (isPlaying, mTimer) = (playing, 0);
        mMaskObj.OrNull()?.SetActive(playing);
    }
}
