namespace Client.Actor;

/// <summary>Knows where god weapons hang on a model.</summary>
[Pending("actor")]
public sealed partial class ShenbingAttachManager : BaseSingle<ShenbingAttachManager>;
