using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Base of all meshes: triangles that are sent to the graphics device and drawn as a whole or in part.</summary>
public abstract unsafe class Geometry : Asset
{
    private uint _vertexArray;
    private uint _vertices;
    private uint _indices;
    private int _generation;
    private nuint _vertexRoom;
    private nuint _indexRoom;

    private protected Geometry(string name) : base(name)
    {
    }

    /// <summary>The box around all vertices, in the mesh's own space.</summary>
    public Bounds Bounds { get; set; }

    /// <summary>The number of indices: three for each triangle.</summary>
    public abstract int IndexCount { get; }

    internal abstract DrawElementsType IndexType { get; }

    internal int IndexSize => IndexType == DrawElementsType.UnsignedShort ? 2 : 4;

    private bool IsOnDevice => _vertexArray != 0 && _generation == GraphicsDevice.Generation && GraphicsDevice.IsReady;

    /// <summary>
    /// Sends changed data to the device. Called before the draws of a frame, so that none of them waits for it. A destroyed mesh is never sent again.
    /// </summary>
    internal void Prepare()
    {
        if (IsDestroyed)
            return;
        if (!IsOnDevice)
            MakeBuffers();
        else if (!HasChanges)
            return;
        SendChanges();
    }

    internal void Use() => GraphicsDevice.UseVertexArray(_vertexArray);

    /// <summary>True when the data is usually drawn many times before it changes. The device then stores it differently.</summary>
    private protected virtual bool SeldomChanges => false;

    private protected abstract bool HasChanges { get; }

    private protected abstract void SendChanges();

    /// <summary>Tells the device where the attributes lie within a vertex.</summary>
    private protected abstract void DescribeVertices(GL gl);

    private protected void SendVertices<T>(ReadOnlySpan<T> data) where T : unmanaged
    {
        GraphicsDevice.Gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        Send(BufferTargetARB.ArrayBuffer, data, ref _vertexRoom);
    }

    private protected void SendIndices<T>(ReadOnlySpan<T> data) where T : unmanaged
    {
        GraphicsDevice.UseVertexArray(_vertexArray);
        Send(BufferTargetARB.ElementArrayBuffer, data, ref _indexRoom);
    }

    private protected static void Describe(GL gl, uint slot, int parts, VertexAttribPointerType type, bool normalized, int stride, int offset)
    {
        gl.EnableVertexAttribArray(slot);
        gl.VertexAttribPointer(slot, parts, type, normalized, (uint)stride, (void*)offset);
    }

    protected override void OnDestroyed()
    {
        if (!IsOnDevice)
            return;
        var gl = GraphicsDevice.Gl;
        GraphicsDevice.UseVertexArray(0);
        gl.DeleteVertexArray(_vertexArray);
        gl.DeleteBuffer(_vertices);
        gl.DeleteBuffer(_indices);
        _vertexArray = 0;
    }

    private void MakeBuffers()
    {
        var gl = GraphicsDevice.Gl;
        _generation = GraphicsDevice.Generation;
        _vertexArray = gl.GenVertexArray();
        _vertices = gl.GenBuffer();
        _indices = gl.GenBuffer();
        _vertexRoom = _indexRoom = 0;
        GraphicsDevice.UseVertexArray(_vertexArray);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        DescribeVertices(gl);
        InstanceBuffer.Describe(gl);
    }

    // Allocates new memory on the device for each change. Otherwise the device would wait until earlier draws no longer use the old data.
    private void Send<T>(BufferTargetARB target, ReadOnlySpan<T> data, ref nuint room) where T : unmanaged
    {
        nuint size = (nuint)data.Length * (nuint)sizeof(T);
        if (size == 0)
            return;
        var gl = GraphicsDevice.Gl;
        if (size > room || size < room / 4)
            room = size + size / 4;
        gl.BufferData(target, room, null, SeldomChanges ? BufferUsageARB.StaticDraw : BufferUsageARB.StreamDraw);
        fixed (T* first = data)
            gl.BufferSubData(target, 0, size, first);
    }
}
