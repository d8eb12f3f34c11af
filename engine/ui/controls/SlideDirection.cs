namespace Engine.UI;

/// <summary>The direction in which the handle of a slider or scrollbar moves when the value grows.</summary>
public enum SlideDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

internal static class SlideDirections
{
    public static int Axis(this SlideDirection direction) => direction < SlideDirection.BottomToTop ? 0 : 1;

    public static bool IsReversed(this SlideDirection direction) => direction is SlideDirection.RightToLeft or SlideDirection.TopToBottom;
}
