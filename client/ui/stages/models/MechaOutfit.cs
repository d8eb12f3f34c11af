using PBProto;

namespace Client.UI;

/// <summary>The fashions of a mecha, with the figure and the centre that its heart part defines.</summary>
internal sealed class MechaOutfit
{
    public readonly List<PBFashionShowData> Fashions = [];
    private readonly CfgFashionModelInfo? m_Heart;

    public MechaOutfit(IEnumerable<int>? fashionIds, int occ, int gender, int camp)
    {
        foreach (var fashion in ShowModels.Outfit(fashionIds))
        {
            Fashions.Add(fashion);
            if (FashionShowExtend.GetActorElementType(fashion) != EActorElementType.EActorElement_Heart
                || FashionShowExtend.GetConfFashionModuelInfo(fashion.id, occ, gender, camp) is not { } heart)
                continue;
            m_Heart = heart;
            if (heart.link_hair != 0)
                Fashions.Add(new PBFashionShowData { id = heart.link_hair });
        }
    }

    public float CenterOffsetY => m_Heart?.control_center_offset_y ?? 0;

    /// <summary>Applies the figure to the model and returns its scale.</summary>
    public float Shape(CharacterInstance model)
    {
        if (m_Heart?.part_figure_info is not { Count: > 0 } parts)
            return 1;
        model.SetPartFigureInfo(parts);
        return ShowModels.FigureScale(model);
    }
}
