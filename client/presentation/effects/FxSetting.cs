namespace Client.Presentation;

/// <summary>What an effect shows at each level of quality.</summary>
[Pending("presentation/effects")]
public partial class FxSetting : Component
{
    public void ApplyFx(int level) { }
}
