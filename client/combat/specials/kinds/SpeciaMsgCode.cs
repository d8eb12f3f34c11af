/*
 * Hands the code to CallLuaMethodManager once the delay has passed; a code of 0 or less, like the
 * default of -1, starts nothing.
 */
namespace Client.Combat;

/// <summary>Shows a numbered message.</summary>
public sealed class SpeciaMsgCode : BaseSpecialEffect
{
    public float delay;
    public int msgCode = -1;

    public override bool PlaySpecialEffect() => msgCode > 0 && Start(delay, duration: 0, () => CallLuaMethodManager.ParseMsgCode(msgCode));

    protected override bool Parse(SpecialFields fields) => fields.Seconds(ref delay) && fields.Read(ref msgCode);
}
