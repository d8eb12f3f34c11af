namespace Client.Core;

/// <summary>What every pool of scene objects does with one that comes back.</summary>
internal static class PooledObjects
{
    /// <summary>Hides an unused object below its pool, at the pool's own place.</summary>
    public static void SleepBelow(this SceneObject obj, Transform pool)
    {
        obj.SetActive(false);
        obj.Transform.SetParent(pool, keepWorldPlace: false);
        obj.Transform.ResetLocal();
    }
}
