using System.Numerics;
using Engine;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>A level yard with one of everything that a character can step on, fall from, swim in or run against. Tests rely on its numbers.</summary>
internal sealed class TrainingGround(PlaceKit kit) : Place("training", 100, kit)
{
    private const float Floor = 10;
    private const float LedgeHeight = 6;

    protected override float WaterLevel => 9.6f;

    protected override Vector2[][] Ways { get; } = [[new(50, -6), new(50, 44)], [new(14, 48), new(22, 42), new(50, 40), new(64, 56), new(66, 66)]];

    protected override float GroundAt(Vector2 spot) => Floor;

    protected override float Carve(Vector2 spot, float height)
        => Hollow(spot, Hollow(spot, height, new(80, 76), radius: 14, bank: 9, bottom: 5.6f), new(80, 46), radius: 7, bank: 3, bottom: 9.1f);

    protected override void Furnish()
    {
        Block("LowStep", new(20, Floor + 0.9f, 30), new(4, 1.9f, 4), Kit.Paving);
        Obstacle("HighStep", new(28, Floor + 1, 30), new(4, 2, 4), Kit.Paving);
        Block("Ledge", new(20, Floor + LedgeHeight, 80), new(20, LedgeHeight + 1, 20), Kit.Paving, SeenThrough);
        Stairs(new(14, Floor, 54), 0, new(4, LedgeHeight, 16));
        BuildWall(new(50, Floor, 50));
        Ramp("Slope", new(46, Floor, 84), 0, new(5, 5, 2.9f));
        Ramp("Cliff", new(54, Floor, 84), 0, new(5, 5, 0.6f));
        Block("Ice", new(78, Floor + 0.04f, 20), new(16, 0.5f, 14), Kit.Ice, "Terrain").Tag = "ice";
        Block("Flagstones", new(62, Floor + 0.04f, 43), new(6, 0.5f, 4), Kit.Paving, "Terrain").Tag = "stone";
        Block("Sand", new(68, Floor + 0.04f, 43), new(6, 0.5f, 4), Kit.Sand, "Terrain").Tag = "sand";
        Block("Indoors", new(34, Floor + 0.04f, 14), new(8, 0.5f, 8), Kit.Planks, "Terrain").Tag = "indoors1";
        House("Shelter", Houses.Shelter(7), At(34, 14), 0);
        Boulder(62, 25.4f, 0.7f);
        Boulder(62, 34.6f, 0.7f);
        Hole(new(38, Floor, 32), new(4, 2, 4));
        Block("Bed", new(38, Floor + 0.02f, 32), new(4, 0.5f, 4), Kit.Stone, "Terrain");
        Bush(38, 32, 1.2f);
        FlightPlane(Floor + 30);
        Water(new(64, 36), new(96, 92), 1);
        Portal(50, 5, 0);
        LanternPost(46.5f, 16, 0);
        LanternPost(53.5f, 38, 180);
        Reserve(34, 80, 6);
        SowSurroundings(700);
        SowFlowers(10);
    }

    private void BuildWall(Vector3 foot)
    {
        SceneObject wall = Block("Wall", foot + new Vector3(0, 4, 0), new(12, 5, 0.8f), Kit.House.Wall, SeenThrough);

        // It fades together with the wall.
        void Trim(string trimName, float x, float top, Vector3 size, Material material)
        {
            SceneObject trim = Block(trimName, foot + new Vector3(x, top, 0), size, material);
            trim.Transform.SetParent(wall.Transform, keepWorldPlace: true);
            trim.Layer = wall.Layer;
        }

        Trim("Plinth", 0, 0.5f, new(12.1f, 1.5f, 0.94f), Kit.Stone);
        foreach (float x in (ReadOnlySpan<float>)[-5.8f, -1.9f, 1.9f, 5.8f])
            Trim("Pillar", x, 4, new(0.6f, 5, 1), Kit.Stone);
        Trim("Coping", 0, 4.2f, new(12.4f, 0.2f, 1.2f), Kit.House.Roof);
    }
}
