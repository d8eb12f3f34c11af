namespace Client.Combat;

// The second layer: the legs run or jump while the body is in another state.
public sealed partial class AnimatorStateManager
{
    private EAnimatorStateLayer mLowerBodyStateLayer;

    /// <summary>Plays a state's clip on the legs only.</summary>
    public void SetLayer2(int stateId)
    {
        if (RowFor(stateId) is not { } row)
            return;

        if (row.layer_mask && !_entity.isRiding)
            _entity.PlayAnimationForLayer2(row.animation, replay: false, row.crossFadeTime);
        else
            StopLayer2();
        mLowerBodyStateLayer = (EAnimatorStateLayer)row.state_layer;
        UpdateUpperLowerBodySpeed();
    }

    /// <summary>Fits the pace of a player's running clip to its speed, so that the feet do not slide.</summary>
    public void UpdateUpperLowerBodySpeed()
    {
        if (!_entity.IsPlayerOrUser())
            return;

        float speed = _entity.IsUser() ? _entity.m_MoveModule.moveSpeed : _entity.m_MoveModule.curRealSpeed;
        if (speed <= 0 || _entity.isRiding || _entity.isFlying)
        {
            _entity.UpdateUpperLowerBodySpeed(1, 1);
            return;
        }

        float baseSpeed = EntityManager.GetInstance().m_OriginMoveSpeed;
        if (baseSpeed == 0)
            return;

        float pace = speed / baseSpeed;
        if (curStateLayer == EAnimatorStateLayer.Move)
            _entity.UpdateUpperLowerBodySpeed(pace, pace);
        else
            _entity.UpdateUpperLowerBodySpeed(1, mLowerBodyStateLayer == EAnimatorStateLayer.Move ? pace : 1);
    }

    internal void StopLayer2() => _entity.PlayAnimationForLayer2("", replay: false, crossFadeTime: 0);
}
