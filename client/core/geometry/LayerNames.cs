using Engine.Physics;

namespace Client.Core;

/// <summary>The layers that scenes, models and panels are made with. Content stores numbers, so a layer never moves.</summary>
public static class LayerNames
{
    private static readonly (int Layer, string Name)[] s_Layers =
    [
        (0, "Default"), (1, "Default_IgnoreCam"), (2, "OutLine"), (3, "Skybox"), (4, "Water"), (5, "UI"),
        (6, "UIScene"), (7, "Avatar"), (8, "Terrain"), (9, "Building"), (10, "PointToObject"), (11, "PointToObject_Refl"),
        (12, "Object"), (13, "SmallObject"), (14, "AirWall"), (15, "Fly"), (16, "Teleport"), (17, "NPC"), (18, "OperationNpc"),
        (19, "Monster"), (20, "Extra"), (21, "Dialog"), (22, "Cinema"), (23, "UI_Shadow"), (28, "SPC"), (29, "User"),
    ];

    public static void Define()
    {
        foreach (var (layer, name) in s_Layers)
            Layers.Define(layer, name);

        // Characters pass through the colliders of these layers, which only serve for measuring with rays: the player swims in the water and
        // flies through the flight plane.
        PhysicsWorld.LayersCharactersPass = Layers.Mask("Water", "Fly");

        // Bodies such as karts drive over the water's surface, and only pass through the flight plane.
        PhysicsWorld.LayersBodiesPass = Layers.Mask("Fly");

        // Karts are stopped by NPCs, be they people or beasts, but not by players, who often stand in crowds.
        PhysicsWorld.LayersOfSolidCharacters = Layers.Mask("NPC");
    }
}
