using System.Globalization;

namespace GameClient;

public partial class ServerNoticeMainTitle
{
    /// <exception cref="FormatException">The stored id is no number.</exception>
    public int Id => string.IsNullOrEmpty(m_Id) ? 0 : int.Parse(m_Id, CultureInfo.InvariantCulture);
}

public partial class ServerNoticeTitle
{
    /// <exception cref="FormatException">The stored id is no number.</exception>
    public int ServerListVersion => string.IsNullOrEmpty(m_Id) ? 0 : int.Parse(m_Id, CultureInfo.InvariantCulture);
}
