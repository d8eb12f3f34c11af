using System.Numerics;
using Engine.UI;

namespace Client.UI;

// Selects the camera record and shows the portrait in the panel's image.
public sealed partial class SolenUIAvatar
{
    private const int DefaultTextureSize = 600;

    /// <summary>An image up to this size hasn't been laid out yet.</summary>
    private const int LeastPictureSize = 8;

    /// <summary>The screen's size for which the texture was made, and that of the last frame.</summary>
    private Vector2 m_FittedScreen, m_LastScreen;

    private static AvatarManager Fitting => AvatarManager.GetInstance();

    /// <param name="player">With the id 0, the camera is fitted to the player's figure.</param>
    public void SetAvatarProperty(int avatarID, ActorInstance? instance = null, bool player = false)
        => SetAvatarProperty(avatarID == 0 && player && actorInstance is { } main
            ? FitPlayer(instance ?? main, main) : ShowModels.Row<CfgAvatarInfo>(avatarID), instance);

    public void SetAvatarProperty(CfgCreatureArtSheet? artSheet, EAvatarShowType showType, ActorInstance? actorInstance = null)
    {
        if (artSheet != null)
            SetAvatarProperty(artSheet.avatar_id, artSheet.scale, artSheet.avatar_control, showType, m_RenderTargetType, actorInstance);
    }

    public void SetAvatarProperty(int avatarID, float scale, CfgAvatarControlInfo? avatarInfo, EAvatarShowType showType, ERenderTargetType renderTargetType,
        ActorInstance? actorInstance = null)
    {
        if (avatarID != 0)
            SetAvatarProperty(avatarID, actorInstance);
        else
            SetAvatarProperty(Fitting.CalculateAvatarInfo((int)showType, renderTargetType, scale, m_avatarKey, avatarInfo), actorInstance);
    }

    public void SetAvatarProperty(CfgAvatarInfo? cfgAvatarInfo, ActorInstance? actorInstance)
    {
        if ((actorInstance ?? this.actorInstance) is not { } model)
            return;
        var (width, height) = TextureSize();
        m_FittedScreen = Canvases.ScreenSize;
        mainAvatar.InitAvatar(model.Owner, Layer, m_CameraType, m_RenderTargetType, activeRootTrans, cfgAvatarInfo, width, height, Owner, m_AvatarIndex,
            m_ForceCloseOutline);

        // The model may still be loading. It is turned again when it has loaded.
        if (model == Turned && Avatar.PoseOf(cfgAvatarInfo, m_CameraType) is { } pose)
            m_Quaternion = Rotations.FromEuler(pose.rot);
        if (Picture is not { } picture)
            return;
        FitToPicture();
        picture.Texture = mainAvatar.GetAvatarTexture();
        picture.Transform.AnchoredPlace = m_PicturePlace + new Vector3(cfgAvatarInfo?.renderOffsetX ?? 0, 0, 0);
        picture.Enabled = true;
    }

    /// <summary>Adapts the texture to a new size of the window, once the size has stayed the same for a frame.</summary>
    private void FitToScreen()
    {
        FitToPicture();
        var (last, screen) = (m_LastScreen, Canvases.ScreenSize);
        m_LastScreen = screen;
        if (screen != last || screen == m_FittedScreen || actorInstance == null)
            return;
        m_FittedScreen = screen;
        var (width, height) = TextureSize();
        if (mainAvatar.Resize(width, height))
            Picture?.Texture = mainAvatar.GetAvatarTexture();
    }

    /// <summary>Gives the camera the image's shape. Otherwise the model would be distorted.</summary>
    private void FitToPicture()
    {
        if (Picture?.Transform is RectTransform { Rect: { Width: > LeastPictureSize, Height: > LeastPictureSize } frame })
            mainAvatar.avatarCamera?.Aspect = frame.Width / frame.Height;
    }

    private CfgAvatarInfo? FitPlayer(ActorInstance model, ActorInstance main)
    {
        if (model is not CharacterInstance { characterController: var controller })
            return null;
        float scale = ShowModels.FigureScale(model);
        var (height, radius, headHeight) = PlayerConfigManager.GetInstance().GetCfgPlayerGenderInfo(main.occ, main.Gender)?.avatar_info is { } size
            ? (scale * size.height, scale * size.radius, scale * size.head_height)
            : (scale * controller.Height, controller.Radius, 0);
        return Fitting.CalculateAvatarInfo((int)EAvatarShowType.Player, m_RenderTargetType, height, radius, modelFlyHeight: 0, headHeight, m_avatarKey,
            pitch: 0, yaw: 0);
    }

    /// <summary>The size of the texture: that of the settings, but not larger than the image is on the screen.</summary>
    private (int Width, int Height) TextureSize()
    {
        var (width, height) = Fitting.avatar_setting is not { } setting ? default
            : m_RenderAvatarType == EAvatarRenderType.UseMultiRenderTex ? (setting.multi_renderTexture_width, setting.multi_renderTexture_height)
            : (setting.renderTexture_width, setting.renderTexture_height);
        if (width <= 0 || height <= 0)
            (width, height) = (DefaultTextureSize, DefaultTextureSize);
        if (Picture?.Transform is not RectTransform frame)
            return (width, height);

        var (w, h) = (frame.Rect.Width, frame.Rect.Height);
        if (YuloCamera.instance?.m_OverlayCamScale is > 0 and float unit)
            (w, h) = (MathF.Ceiling(w * frame.LossyScale.X / unit), MathF.Ceiling(h * frame.LossyScale.Y / unit));
        if (w <= LeastPictureSize || h <= LeastPictureSize)
            return (width, height);
        float inverse = AutoUIScale.s_UIScreenScale > 0 ? 1 / AutoUIScale.s_UIScreenScale : 1;
        return (Math.Min(width, (int)MathF.Ceiling(inverse * w)), Math.Min(height, (int)MathF.Ceiling(inverse * h)));
    }
}
