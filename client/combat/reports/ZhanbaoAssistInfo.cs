namespace Client.Combat;

/// <summary>The skill and caster that the actions of reports belong to, until a report names another.</summary>
public sealed class ZhanbaoAssistInfo
{
    public int entity_id;
    public int skill_id;
}
