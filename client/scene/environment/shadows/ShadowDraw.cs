using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// The round shadows (blob shadows) of entities, all drawn together by instancing. Those of models that aren't entities, such as actors in cutscenes,
/// are drawn by <see cref="ShadowMesh"/>. Each entity has a number for its shadow. The number doesn't change when the order of the matrices does.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class ShadowDraw : Component
{
    private const int Free = -1;
    private static readonly HeldValue<bool> s_Hidden = new(neutral: false, ShowUnlessHidden);
    private static ShadowDraw? s_Instance;
    private static IDisposable? s_SwitchedOff;

    [Authored] public Material? m_Mat;
    [Authored] public Mesh? m_Mesh;

    // One matrix for each shadow that is in use. There are no gaps.
    private readonly List<Matrix4x4> m_Matrix4x4s = [];
    private readonly List<int> m_SlotOfMatrix = [];
    private readonly List<int> m_MatrixOfSlot = [];

    public static ShadowDraw? instance => s_Instance.OrNull();

    public ReadOnlySpan<Matrix4x4> shadows => CollectionsMarshal.AsSpan(m_Matrix4x4s);

    /// <summary>Switches the shadows on or off for scripts. If other code also hides them, they stay hidden until it shows them again.</summary>
    public static void Show(bool show)
    {
        s_SwitchedOff?.Dispose();
        s_SwitchedOff = show ? null : Hide();
    }

    /// <summary>Hides all blob shadows until the returned object is disposed.</summary>
    public static IDisposable Hide() => s_Hidden.Hold(true);

    /// <summary>Draws the shadows again, for a photo.</summary>
    public static void InitiativeRenderer()
    {
        if (instance is { IsActiveAndEnabled: true } draw)
            draw.OnLateUpdate();
    }

    public int AddShadow(Vector3 position, float scale)
    {
        int slot = m_MatrixOfSlot.IndexOf(Free);
        if (slot < 0)
        {
            slot = m_MatrixOfSlot.Count;
            m_MatrixOfSlot.Add(Free);
        }

        m_MatrixOfSlot[slot] = m_Matrix4x4s.Count;
        m_SlotOfMatrix.Add(slot);
        m_Matrix4x4s.Add(Matrix4x4.CreateScale(scale) with { Translation = position });
        return slot;
    }

    public void RemoveShadow(int slot)
    {
        if (!IsLive(slot))
            return;
        int gap = m_MatrixOfSlot[slot], last = m_Matrix4x4s.Count - 1;
        (m_Matrix4x4s[gap], m_SlotOfMatrix[gap]) = (m_Matrix4x4s[last], m_SlotOfMatrix[last]);
        m_MatrixOfSlot[m_SlotOfMatrix[gap]] = gap;
        m_MatrixOfSlot[slot] = Free;
        m_Matrix4x4s.RemoveAt(last);
        m_SlotOfMatrix.RemoveAt(last);
    }

    public void UpdatePos(int slot, Vector3 position)
    {
        if (IsLive(slot))
            CollectionsMarshal.AsSpan(m_Matrix4x4s)[m_MatrixOfSlot[slot]].Translation = position;
    }

    /// <summary>Removes the unused numbers after the last one that is in use.</summary>
    public void Shrink()
    {
        while (m_MatrixOfSlot is [.., Free])
            m_MatrixOfSlot.RemoveAt(m_MatrixOfSlot.Count - 1);
    }

    protected override void OnStarted() => s_Instance = this;

    protected override void OnLateUpdate()
    {
        for (int first = 0; first < m_Matrix4x4s.Count; first += Instancing.MostAtOnce)
            Instancing.Draw(m_Mesh, m_Mat, shadows[first..], Owner.Layer);
    }

    private static void ShowUnlessHidden() => instance?.Owner.SetActive(!s_Hidden.IsHeld);

    private bool IsLive(int slot) => (uint)slot < (uint)m_MatrixOfSlot.Count && m_MatrixOfSlot[slot] != Free;
}
