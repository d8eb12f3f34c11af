namespace Client.Config;

/// <summary>An operation file as the operation list names it.</summary>
public readonly record struct OperXmlFileInfo(string m_FileName, string m_XmlType, string m_FilePath);
