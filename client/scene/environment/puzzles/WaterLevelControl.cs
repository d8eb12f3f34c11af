namespace Client.Scene;

/// <summary>
/// The water of a puzzle. It rises or sinks to the level that the fires determine, carries leaves, and extinguishes the fires that it covers.
/// </summary>
public sealed class WaterLevelControl : Component
{
    private const int RestingFloor = 2;
    private const float Tolerance = 0.1f;

    [Authored] public List<float> water_heights = [];

    /// <summary>The level to which the water rises or sinks.</summary>
    [Authored] public int floor;

    /// <summary>The height of the ground. If the water is lower, the leaves lie on the ground.</summary>
    [Authored] public float ground_height;
    [Authored] public float moveSpeed;
    [Authored] public bool IsOpen;
    [Authored] public List<SceneObject?> lotusLeafs = [];
    [Authored] public List<SceneObject?> fires = [];

    private float Height
    {
        get => Transform.Position.Y;
        set => Transform.Position = Transform.Position.WithY(value);
    }

    [Callable]
    public void CountHeight()
    {
        floor = RestingFloor;
        foreach (var fire in fires)
            if (fire.OrNull()?.GetComponent<LdWaterControl>() is { IsOpen: true } brazier)
                floor += brazier.IsUp ? 1 : -1;
    }

    /// <summary>Sets the level at once and extinguishes all fires.</summary>
    /// <param name="text">The level and whether the water moves, as in "1;true".</param>
    [Callable, SceneFunction]
    public void SetHeight(string text)
    {
        string[] parts = text.Split(';');
        Log.Info(parts[0]);
        if (!int.TryParse(parts[0], out int level))
            Log.Error("无效的楼层表示");
        else if (IsLevel(level))
            Height = water_heights[level];
        else
            Log.Error("无效的楼层");

        if (bool.TryParse(parts.ElementAtOrDefault(1), out bool open))
            IsOpen = open;
        else
            Log.Error("无效的是否开启表示");
        DouseBelow(float.PositiveInfinity);
    }

    protected override void OnUpdate()
    {
        if (!IsOpen)
            return;
        if (IsLevel(floor) && water_heights[floor] - Height is var gap && MathF.Abs(gap) > Tolerance)
            Height += MathF.CopySign(MathF.Min(Time.Delta * moveSpeed, MathF.Abs(gap)), gap);
        foreach (var leaf in lotusLeafs)
            if (leaf.IsAlive())
                Carry(leaf.Transform);
        DouseBelow((int)Height);
    }

    private bool IsLevel(int level) => (uint)level < (uint)water_heights.Count;

    private void Carry(Transform leaf)
    {
        bool floats = Height >= ground_height;
        if (floats == (leaf.Parent == Transform))
            return;
        leaf.SetParent(floats ? Transform : Transform.Parent, keepWorldPlace: true);
        if (floats)
            leaf.LocalPosition = leaf.LocalPosition.WithY(0);
        else
            leaf.Position = leaf.Position.WithY(ground_height);
    }

    private void DouseBelow(float height)
    {
        foreach (var fire in fires)
            if (fire.IsAlive() && fire.Transform.Position.Y < height)
                fire.CallMethod(nameof(LdWaterControl.SetOpen), argument: false);
    }
}
