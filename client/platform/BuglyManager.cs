namespace Client.Platform;

/// <summary>Reports crashes.</summary>
[Pending("platform")]
public sealed partial class BuglyManager : BaseSingle<BuglyManager>;
