/*
 * Reports no item configuration, so readers need a default of their own.
 */
namespace Client.Entity;

/// <summary>Looks after dropped items.</summary>
[Pending("entity/kinds")]
public sealed partial class PropsManager : Singleton<PropsManager>
{
    public CfgItemEntityConfig? itemEntityConfig => null;
}
