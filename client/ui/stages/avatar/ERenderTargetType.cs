namespace Solen.Common;

/// <summary>How much of its model a portrait shows.</summary>
public enum ERenderTargetType
{
    EFullRenderTarget,
    EHalfRenderTarget,
    EHeadRenderTarget,
}
