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

        // Their colliders are only measured by rays: the player swims in the water and flies through the flight plane.
        PhysicsWorld.LayersCharactersPass = Layers.Mask("Water", "Fly");

        // A kart drives over water, but the flight plane is not there for it either.
        PhysicsWorld.LayersBodiesPass = Layers.Mask("Fly");

        // A kart stops at townsfolk and beasts. Players gather in crowds, and let it through.
        PhysicsWorld.LayersOfSolidCharacters = Layers.Mask("NPC");
    }
}
