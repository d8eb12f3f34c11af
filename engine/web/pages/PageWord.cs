namespace Engine.Web;

/// <summary>
/// The messages between the game and the program that runs a page. Each message comes with a text. The game sends one order at a time. The page
/// answers with any number of messages, the last of which is <see cref="Done"/>.
/// </summary>
internal enum PageWord : byte
{
    /// <summary>Order from the game: read this document and run its scripts.</summary>
    Read,

    /// <summary>Order from the game: run this script.</summary>
    Run,

    /// <summary>The order is done. The text is the value of the script.</summary>
    Done,

    /// <summary>The page needs the script at this address. It waits until the game sends the script as <see cref="Fetched"/>.</summary>
    Fetch,
    Fetched,

    Title,

    /// <summary>The visible text of the page, in lines.</summary>
    Text,

    /// <summary>A message from the page's scripts to the game.</summary>
    Post,

    /// <summary>The page wants to open this address as another page.</summary>
    Open,
    Close,

    /// <summary>Why a script has failed.</summary>
    Complaint,
}
