namespace Client.Movement;

/// <summary>Knows the force fields in which the local player stands. It looks after the entities have moved, so they push in the next frame.</summary>
public sealed class ForceFieldMgr : Singleton<ForceFieldMgr>
{
    private readonly List<ForceFieldEntity> mForceFieldList = [];

    public bool IsWorking() => mForceFieldList.Count > 0;

    public List<ForceFieldEntity> GetForceFieldList() => mForceFieldList;

    public override void OnUpdate(float deltaTime)
    {
        mForceFieldList.Clear();
        var entities = EntityManager.GetInstance();
        if (entities.userEntity is not { } user)
            return;

        foreach (var entity in entities.allEntity)
        {
            if (entity is ForceFieldEntity { IsVisible: true } forceField && forceField.IsInField(user.m_Pos))
                mForceFieldList.Add(forceField);
        }
    }
}
