using System.Numerics;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>What one sees around the homeland, and in place of its blocks where those are too far to be there.</summary>
internal sealed class HomelandHills(PlaceKit kit) : Place("homeland_hills", BlockLand.Size, kit)
{
    protected override float WaterLevel => 0;

    public override void Build()
    {
        AddMountains(alsoInside: true);
        SowSurroundings(700);
    }

    // Inside, it lies buried.
    protected override float GroundAt(Vector2 spot)
    {
        const float Depth = 3, Bank = 4;
        Vector2 toEdge = Vector2.Min(spot, new Vector2(Width) - spot);
        return BlockLand.Yard + BlockLand.RiseAt(spot.X, spot.Y) - Noise.Step(0, Bank, MathF.Min(toEdge.X, toEdge.Y)) * Depth;
    }

    protected override float Carve(Vector2 spot, float height) => height;

    protected override void Furnish() { }
}
