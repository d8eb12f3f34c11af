/*
 * Shows the line at once, as there is no delay field; an id of 0 or less shows nothing and still
 * answers true.
 */
namespace Client.Combat;

/// <summary>The entity says a line.</summary>
public sealed class SpecialBubble : BaseSpecialEffect
{
    public int bubble_id;

    public override bool PlaySpecialEffect()
    {
        if (bubble_id > 0)
            CallLuaMethodManager.ShowTalkAlone(entityID, bubble_id);
        return true;
    }

    protected override bool Parse(SpecialFields fields) => fields.Read(ref bubble_id);
}
