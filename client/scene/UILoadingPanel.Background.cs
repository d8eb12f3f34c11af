namespace Client.Scene;

// The background picture. The scripts choose it and return a text with up to three parts: the names of two pictures and of an effect.
public sealed partial class UILoadingPanel
{
    [Authored] private RawImageController? m_BgTexController;
    [Authored] private RawImageController? m_BgTexController2;
    [Authored] private UIFxController? m_UIFxController;
    private string m_CurLoadingResPath = "";

    /// <summary>Shows the picture that the scripts choose for a scene.</summary>
    public void SetLoadingDynamicShow(int sceneID)
    {
        if (!GameSceneManager.GetInstance().isDynamicLoading || (m_IsTransition && m_TransitionSceneID == sceneID))
            return;
        if (!m_CanShowTip)
            SetLoadingTip("");
        if (HasScripts)
            ShowChosen(() => CallLuaMethodManager.GetLoadingBgTexPath(sceneID, ref m_CanShowTip, m_CurLoadingResPath));
        else
            m_CanShowTip = true;
    }

    public void SetRawImage(string? bgTex)
    {
        if (string.IsNullOrEmpty(bgTex) || !m_BgTexController.IsAlive())
            return;
        m_CurLoadingResPath = bgTex;
        string[] parts = bgTex.Split(',');
        m_BgTexController.SetRawImage(parts[0], isClear: false, isLoading: true, null);
        m_BgTexController2.OrNull()?.Owner.SetActive(parts.Length >= 2);
        if (parts.Length >= 2)
            m_BgTexController2.OrNull()?.SetRawImage(parts[1], isClear: false, isLoading: true, null);
        m_UIFxController.OrNull()?.Owner.SetActive(parts.Length >= 3);
        if (parts.Length >= 3)
            m_UIFxController.OrNull()?.Play(parts[2], restart: true);
    }

    /// <summary>Shows a picture that depends on the level of the account's first role.</summary>
    public void OnFirstSelectPlayerLoadTexture()
        => ShowForLevel(LoginManager.GetInstance().GetRoleLoginLevelByIndex(0) is var level and not -1 ? level : 1);

    public void OnSelectPlayerLoadTextureEvent(ClientEvent eve) => ShowForLevel(eve.GetParameter<int>(0));

    public void OnUserLevelUpEvent(ClientEvent eve) => ShowForLevel(eve.GetParameter<int>(0));

    private void ShowForLevel(int level)
    {
        if (GameSceneManager.GetInstance().isDynamicLoading)
            ShowChosen(() => CallLuaMethodManager.GetLoadingBgTexPathByLevel(level));
    }

    /// <summary>Shows the picture that the scripts choose. If they fail, the last one stays.</summary>
    private void ShowChosen(Func<string?> choose) => Guarded.Run("choosing the loading screen's picture", () => SetRawImage(choose()));
}
