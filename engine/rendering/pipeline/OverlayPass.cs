/*
 * Gathers the overlay's draws from all sources, builds batches from them and draws these onto the
 * screen. Prepare fills the list, the queue and the frame constants, Send prepares the geometry of
 * the batches, and Draw relies on both. Clear empties the list, so a Draw after it does nothing
 * until the next Prepare.
 */
using System.Numerics;
using Engine.Window;

namespace Engine.Rendering;

/// <summary>Draws the overlay, which lies in front of all cameras. Its places are pixels of the screen.</summary>
internal sealed class OverlayPass
{
    private readonly DrawList _list = new();
    private readonly DrawQueue _queue = new();
    private readonly LightChoice _noLights = new();
    private int _frame;

    public void Prepare()
    {
        var window = GameWindow.Current!;
        _list.Clear();
        _list.Eye = new Vector3(window.Width * 0.5f, window.Height * 0.5f, 0);
        foreach (var source in Drawing.Sources)
            source.CollectOverlay(_list);
        _queue.Build(_list, _noLights, ShaderUse.Finishes);
        // When the cover brings a shader not met before, this sets the time for first draws behind
        // it to 0, so it must run before those draws.
        ShaderWarmUp.MakeRoom(_queue.Batches);
        if (_list.Count == 0)
            return;

        var constants = new FrameConstants
        {
            ViewProjection = Projections.Pixels(window.Width, window.Height),
            View = Matrix4x4.Identity,
            Screen = new Vector4(window.Width, window.Height, 1f / window.Width, 1f / window.Height),
            Clock = FrameConstants.ClockNow
        };
        _frame = FrameConstantBuffer.Add(constants);
    }

    /// <summary>Releases all references to what was drawn, because it may be destroyed before the next frame.</summary>
    public void Clear()
    {
        _list.Clear();
        _queue.Clear();
    }

    public void Send()
    {
        foreach (ref readonly var batch in _queue.Batches)
            batch.Geometry.Prepare();
    }

    public void Draw()
    {
        if (_list.Count == 0)
            return;
        Drawing.Screen.UseAsTarget();
        // Only depth and stencil are cleared: the picture below stays, but its depth can no longer
        // hide the overlay.
        GraphicsDevice.Clear(Silk.NET.OpenGL.ClearBufferMask.DepthBufferBit | Silk.NET.OpenGL.ClearBufferMask.StencilBufferBit);
        FrameConstantBuffer.Use(_frame);
        BatchDrawer.Draw(_queue.Batches, "main", mayBeCovered: false);
    }
}
