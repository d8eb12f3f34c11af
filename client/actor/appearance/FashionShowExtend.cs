using PBProto;

namespace Client.Actor;

/// <summary>Looks up how a worn fashion appears.</summary>
[Pending("actor/appearance")]
public static partial class FashionShowExtend
{
    private const int NoElement = 12;

    public static PBFashionShowData? GetPbFashionView(CfgDefFashionInfo? defFashion) => null;

    /// <summary>Which part of the model a fashion fills.</summary>
    public static int GetActorElementType(PBFashionShowData? fashion) => NoElement;

    public static List<PBFashionShowData> GetDefaultFashions() => [];
}
