namespace Client.Entity;

/// <summary>The local player's double that tries things on in the wardrobe. It turns and plays its states, but never moves or reports.</summary>
public sealed class WardrobePlayerEntity : PlayerEntity
{
    public bool mUpdateMove;

    public override EEntityType entityType => EEntityType.Wardrobe_Player;

    public override int layerMask => LayerUtils.UISceneLayer;

    public override bool updateMove { set => mUpdateMove = value; }

    public override bool BuildEntityEnd()
    {
        InitBuffList();
        InitAnimationSpeedInfo();
        UpdateEntityDistance();
        m_MoveModule.OnStand();
        return true;
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        FinishBuild();
        mStateManager.OnUpdate();
        m_WingModule?.OnUpdate();
        m_FollowMountModule?.OnUpdate(deltaTime);
        UpdateAngle(deltaTime);
        UpdateDelayShowWing();
    }

    public override void LoadedCallback(bool success)
    {
        base.LoadedCallback(success);
        CallLuaMethodManager.WardrobeEntityBuildEnd();
    }

    public override void Clear()
    {
        mUpdateMove = false;
        base.Clear();
    }
}
