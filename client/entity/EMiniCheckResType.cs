namespace Client.Entity;

/// <summary>What happens when parts of a model have not been downloaded yet.</summary>
public enum EMiniCheckResType
{
    EMiniCheckRes_None = 0,
    EMiniCheckRes_Replace = 1,
    EMiniCheckRes_NoReplace = 2,
}
