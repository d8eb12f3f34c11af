/*
 * Writes one number into the `_DepthTest` property of each listed material when the component
 * starts, skipping dead entries; later changes to the fields aren't applied.
 */
using Engine.Rendering;

namespace Client.UI;

/// <summary>Sets the depth test of some materials.</summary>
public sealed class UIChangeZTest : Component
{
    private static readonly PropertyId s_DepthTest = "_DepthTest";

    [Authored] public List<Material?> mats = [];
    [Authored] public int m_ZTestValue;

    protected override void OnStarted()
    {
        foreach (var material in mats)
            if (material.IsAlive())
                material.SetFloat(s_DepthTest, m_ZTestValue);
    }
}
