namespace Engine.Web;

/// <summary>
/// What the game and the program that holds a page say to each other. Each word comes with a text. The game gives one order
/// at a time, and <see cref="Done"/> ends what the page says to it.
/// </summary>
internal enum PageWord : byte
{
    /// <summary>Order: read this document and run its scripts.</summary>
    Read,

    /// <summary>Order: run this script.</summary>
    Run,

    /// <summary>The order is carried out; with the script's value.</summary>
    Done,

    /// <summary>The page needs the script at this address, and waits for its text as <see cref="Fetched"/>.</summary>
    Fetch,
    Fetched,

    Title,

    /// <summary>What the page says, in lines.</summary>
    Text,

    /// <summary>A message to the game.</summary>
    Post,

    /// <summary>Open this address in a page of its own.</summary>
    Open,
    Close,

    /// <summary>Why a script failed.</summary>
    Complaint,
}
