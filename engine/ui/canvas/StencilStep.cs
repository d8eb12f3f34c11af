namespace Engine.UI;

/// <summary>What an element does with the stencil.</summary>
internal enum StencilStep : byte
{
    /// <summary>Shows inside the masks around it.</summary>
    Show,

    /// <summary>Is a mask itself: what follows shows only where this is.</summary>
    Open,

    /// <summary>The same mask again: takes back what it opened.</summary>
    Close,
}
