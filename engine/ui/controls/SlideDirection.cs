namespace Engine.UI;

/// <summary>The way in which a slider's or scrollbar's value grows.</summary>
public enum SlideDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

internal static class SlideDirections
{
    public static int Axis(this SlideDirection direction) => direction < SlideDirection.BottomToTop ? 0 : 1;

    public static bool IsReversed(this SlideDirection direction) => direction is SlideDirection.RightToLeft or SlideDirection.TopToBottom;
}
