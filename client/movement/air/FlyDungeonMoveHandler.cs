namespace Client.Movement;

/// <summary>A piece of the fly dungeon's scenery, which jumps ahead each time that the player has left it behind.</summary>
public sealed class FlyDungeonMoveHandler : Component
{
    [Authored] public float m_MoveLength = 100;
    [Authored] public float m_SelfLength = 50;
    [Authored] public float m_BaseZ;

    public void MoveHandler()
    {
        if (EntityManager.GetInstance().userEntity is not { } user || user.m_Pos.Z - m_BaseZ <= m_SelfLength)
            return;

        m_BaseZ += m_MoveLength;
        Transform.Position = Transform.Position.WithZ(Transform.Position.Z + m_MoveLength);
    }

    protected override void OnCreated() => FlyManager.GetInstance().BlindFlyDungeonMoveHandler(MoveHandler);

    protected override void OnDestroyed()
    {
        if (!SceneWorld.IsQuitting)
            FlyManager.GetInstance().UnBlindFlyDungeonMoveHandler(MoveHandler);
    }
}
