namespace Client.UI;

/// <summary>
/// A stage on which the player's fighting pets defeat one enemy after another. The fight runs by itself while the stage is visible.
/// </summary>
public sealed class UIWuyuangeSceneView : Component, IStage
{
    public const int BattleFsmId = 120000;

    private const int DefaultEnemyId = 5782;

    [Authored] public List<UIWuyuangeSceneViewPetSlot> PetSlotList = [];
    [Authored] public UIWuyuangeSceneViewEnemySlot? EnemySlot;

    /// <summary>Seconds from an enemy's death until the next one appears.</summary>
    [Authored] public float RebornEnemyInternal = 7;
    [Authored] public List<int> RandomEnemyIdList = [];

    private double rebornEnemyTime;

    public int RandomEnemyId => RandomEnemyIdList.Count == 0 ? DefaultEnemyId : RandomEnemyIdList[Random.Shared.Next(RandomEnemyIdList.Count)];

    public void InitSceneActor()
    {
        for (int i = 0; i < PetSlotList.Count; i++)
        {
            var slot = PetSlotList[i];
            var (pet, skin) = (CallLuaMethodManager.GetFightPetIdBySlot(i + 1), CallLuaMethodManager.GetFightPetSkin(i + 1));
            slot.Active = pet != 0;
            if (pet != 0 && (slot.PetID, slot.SkinIndex) != (pet, skin))
                slot.Create(pet, skin);
        }
        CreateEnemy();
    }

    public void DestroyEntityObj()
    {
        PetSlotList.ForEach(static slot => slot.Release());
        EnemySlot?.Release();
    }

    protected override void OnEnabled() => InitSceneActor();

    protected override void OnUpdate()
    {
        if (EnemySlot is { Alive: true })
            Fight(EnemySlot);
        else if (rebornEnemyTime > 0 && Time.Now > rebornEnemyTime)
            CreateEnemy();
    }

    private void Fight(UIWuyuangeSceneViewEnemySlot enemy)
    {
        bool isHit = false;
        foreach (var slot in PetSlotList)
            isHit |= slot.Active && slot.AttackWhenDue();
        if (!isHit || !enemy.PlayHadHit() || enemy.Alive)
            return;
        rebornEnemyTime = Time.Now + RebornEnemyInternal;
        PetSlotList.ForEach(static slot => slot.AttackTime = 0);
    }

    private void CreateEnemy()
    {
        EnemySlot?.Create(RandomEnemyId);

        // When the enemy could not be created, another one is tried later.
        rebornEnemyTime = EnemySlot is { Alive: true } ? 0 : Time.Now + RebornEnemyInternal;
    }
}
