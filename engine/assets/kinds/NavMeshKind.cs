using Engine.Navigation;

namespace Engine.Assets;

internal sealed class NavMeshKind : AssetKind<NavMesh>
{
    public override string Name => "navmesh";

    protected override void Write(NavMesh asset, AssetWriter to) => to.WriteRaw<byte>(asset.ToBytes());

    protected override NavMesh Read(AssetReader from) => NavMesh.Read(from.ReadRest());
}
