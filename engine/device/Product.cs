namespace Engine.Device;

/// <summary>What the running program calls itself. Set once, first thing, by the program's entry point.</summary>
public static class Product
{
    public static string Name { get; set; } = "Game";

    /// <summary>A dotted name unique to the program; its folders are named after it.</summary>
    public static string Identifier { get; set; } = "game.desktop";

    /// <summary>Three whole numbers with dots between them.</summary>
    public static string Version { get; set; } = "1.0.0";

    /// <summary>Whether aids for developers, such as keys that change the speed, are at hand.</summary>
    public static bool IsDebugBuild { get; set; }

    /// <summary>The version of the engine, as reports name it.</summary>
    public static string EngineVersion => typeof(Product).Assembly.GetName().Version!.ToString(3);
}
