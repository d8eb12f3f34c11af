using System.Numerics;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>What one sees around the homeland, and in place of its blocks where those are too far to be there.</summary>
internal sealed class HomelandHills(PlaceKit kit) : Place("homeland_hills", BlockLand.Size, kit)
{
    protected override float WaterLevel => 0;

    public override void Build()
    {
        AddMountains(alsoBuried: true);
        SowSurroundings(700);
    }

    protected override float GroundAt(Vector2 spot) => BlockLand.Yard + BlockLand.RiseAt(spot.X, spot.Y);

    protected override float Carve(Vector2 spot, float height) => height;

    protected override void Furnish() { }
}
