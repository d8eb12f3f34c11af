using System.Numerics;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>The landscape around the homeland. It also replaces the homeland's blocks where they are too far away to be loaded.</summary>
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
