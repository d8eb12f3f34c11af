using System.Collections;
using Engine.Physics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Makes a bush sway when something enters its trigger.</summary>
public sealed class GrassAnimation : Component
{
    private static readonly PropertyId s_Weight = "_Wight";

    /// <summary>The value that is added to the render queue of the shared material.</summary>
    [Authored] public int renderq;
    [Authored] public float minstrength = 5;
    [Authored] public float maxstrength = 15;

    /// <summary>The seconds until the bush moves with full strength, and until it is still again.</summary>
    [Authored] public float starttime = 0.2f;
    [Authored] public float endtime = 3;

    private Renderer? render;
    private float sharestr;

    protected override void OnStarted()
    {
        if (GetComponent<Renderer>() is not { SharedMaterial: { } shared } found)
            return;
        render = found;
        shared.RenderQueue += renderq;
        sharestr = shared.GetFloat(s_Weight);
    }

    /// <summary>Resets the bush. Its movement also ends when this is disabled, and the bush would stay bent.</summary>
    protected override void OnDisabled() => render.OrNull()?.DropOwnMaterials();

    protected override void OnTriggerEnter(Collider other)
    {
        if (!render.IsAlive())
            return;
        StopAllRoutines();
        StartRoutine(Sway(render, GameRandom.Range(minstrength, maxstrength)));
    }

    private IEnumerator Sway(Renderer bush, float strength)
    {
        foreach (var (from, to, seconds) in new[] { (sharestr, strength, starttime), (strength, sharestr, endtime) })
            for (float timer = 0; timer < seconds;)
            {
                timer += Time.Delta;
                bush.Material?.SetFloat(s_Weight, float.Lerp(from, to, MathF.Min(timer / seconds, 1)));
                yield return null;
            }

        bush.DropOwnMaterials();
    }
}
