namespace Engine.UI;

/// <summary>How an element uses the stencil buffer.</summary>
internal enum StencilStep : byte
{
    /// <summary>Is only drawn inside the masks around it.</summary>
    Show,

    /// <summary>Is a mask: the elements below it are only drawn where it has pixels.</summary>
    Open,

    /// <summary>The same mask again after these elements. Removes its mark from the stencil buffer.</summary>
    Close,
}
