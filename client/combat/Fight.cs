namespace Client.Combat;

/// <summary>The look-ups and the unit that all parts of a fight share.</summary>
internal static class Fight
{
    public const float SecondsPerMillisecond = 0.001f;

    public static EntityManager Entities => EntityManager.GetInstance();

    public static CharacterEntity? Character(int entityID) => Entities.GetEntity<CharacterEntity>(entityID);

    public static T? Row<T>(int id) where T : WireRecord => SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id);
}
