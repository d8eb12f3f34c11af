/*
 * Stretches loaded art to a skill's duration and area. SetDynamicShowInfo only stores the area;
 * ApplyDynamicParams later sets the speed of the art's dynamic parts and passes the area on to
 * SizeRectangle or SizeCircle. Both turn sizes into multiples of the standard size and also update
 * the art's trigger, if it has one of the matching shape.
 */
using System.Globalization;
using System.Numerics;

namespace Solen.Common;

// Adjusts the art to the duration of a skill and to the area that the skill covers.
public sealed partial class FxInstance
{
    public const int ShowCircle = 1;
    public const int ShowRectangle = 2;

    private const int ShrinkingMode = 1;

    private static readonly List<FxDynamicRadiusClip> s_FoundClips = [];

    private List<FxDynamicParam>? m_FxDynamicParamList;
    private int m_DynamicShowType;
    private IReadOnlyList<string>? m_DynamicShowParams;
    private Vector3 m_StandardSize = Vector3.One;

    /// <summary>Sets the area that the effect covers. It is applied when the effect is played next.</summary>
    /// <param name="showParams">For a circle: the inner radius, the outer radius, and 1 if it shrinks. For a rectangle: length and width.</param>
    /// <param name="standardSize">The size that the art has without scaling.</param>
    public void SetDynamicShowInfo(int showType, IReadOnlyList<string>? showParams, Vector3 standardSize)
    {
        m_DynamicShowType = showType;
        // The list is kept, not copied, so changes that the caller makes to it before the next use
        // take effect.
        m_DynamicShowParams = showParams;
        m_StandardSize = standardSize;
    }

    private void ApplyDynamicParams(SceneObject art)
    {
        // Art made for 2 seconds in a skill of 4 seconds runs at speed 2 / 4 = 0.5. A duration of
        // 0 leaves the speed alone.
        if (m_PlayOnceDuration != 0 && m_FxDynamicParamList != null)
            foreach (var part in m_FxDynamicParamList)
                part.OrNull()?.SetSpeed((mFxSetting?.duration ?? 1) / m_PlayOnceDuration);

        if (m_DynamicShowParams is not { Count: >= 2 } texts)
            return;
        if (m_DynamicShowType == ShowRectangle)
            SizeRectangle(art, length: Number(texts[0]), width: Number(texts[1]));
        else if (m_DynamicShowType == ShowCircle && Number(texts[1]) is not 0 and var outer)
            SizeCircle(art, Number(texts[0]), outer, shrinks: texts.Count > 2 && int.TryParse(texts[2], out int mode) && mode == ShrinkingMode);
    }

    /// <summary>
    /// Length runs along Z and width along X. With a standard size of 2 by 4 (X by Z), a length of
    /// 8 and a width of 3 give the scale X = 1.5, Z = 2; the height stays unchanged.
    /// </summary>
    private void SizeRectangle(SceneObject art, float length, float width)
    {
        var scale = new Vector3(InUnitsOf(m_StandardSize.X, width), Transform.LocalScale.Y, InUnitsOf(m_StandardSize.Z, length));
        Transform.LocalScale = scale;
        if (art.GetComponent<DynamicTrigger>() is not { m_TriggerType: DynamicTrigger.ETriggerType.ETrigger_Rect } trigger)
            return;
        trigger.m_Length = scale.Z * m_StandardSize.Z;
        trigger.m_Width = scale.X * m_StandardSize.X;
    }

    /// <summary>
    /// Scales the parts, not the instance itself. With a standard X of 2, radii of 1 and 5 become
    /// 0.5 and 2.5; a shrinking glide part gets them in reverse order.
    /// </summary>
    private void SizeCircle(SceneObject art, float innerRadius, float outerRadius, bool shrinks)
    {
        float inner = InUnitsOf(m_StandardSize.X, innerRadius), outer = InUnitsOf(m_StandardSize.X, outerRadius);
        if (m_FxDynamicParamList != null)
            foreach (var part in m_FxDynamicParamList)
                if (part.IsAlive() && part.type == EFxDynamicType.EFxDynamic_Glide && shrinks)
                    part.SetScaleVal(outer, inner);
                else
                    part.OrNull()?.SetScaleVal(inner, outer);

        Owner.GetComponentsInChildren(s_FoundClips, includeInactive: true);
        // Clips get the radius itself, not the multiple.
        foreach (var clip in s_FoundClips)
            clip.SetClipInfo(innerRadius);
        // The list is static, so it would otherwise keep references to these clips.
        s_FoundClips.Clear();

        var trigger = art.GetComponent<DynamicTrigger>();
        if (trigger?.m_TriggerType is not (DynamicTrigger.ETriggerType.ETrigger_Circle or DynamicTrigger.ETriggerType.ETrigger_Sector))
            return;
        trigger.m_InnerRadius = inner * m_StandardSize.X;
        trigger.m_OuterRadius = outer * m_StandardSize.X;
    }

    private static float InUnitsOf(float standard, float size) => standard != 0 ? size / standard : size;

    /// <summary>
    /// Text that isn't a finite number counts as 0, and an outer radius of 0 leaves a circle
    /// unsized.
    /// </summary>
    private static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : 0;
}
