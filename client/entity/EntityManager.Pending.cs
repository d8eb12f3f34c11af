/*
 * Looks entities up by sheet or nick name; callers must handle null.
 */
namespace Client.Entity;

public sealed partial class EntityManager
{
    [Pending("entity")] public BaseEntity? GetEntityBySheetID(int sheetID) => null;
    [Pending("entity")] public BaseEntity? GetEntityByNickName(string nickName, bool canGroupFit) => null;
}
