namespace Client.UI;

/// <summary>Lists the named objects and components of a template. The client itself doesn't use the list; it is data for tools and scripts.</summary>
public sealed class ReflectionScript : Component
{
    [Authored] public bool autoDestory = true;
    [Authored] public string scriptName = "";
    [Authored] public Members[] members = [];
    [Authored] public ObjArray[] objArray = [];
    [Authored] public MethodDel[] methodDel = [];
    [Authored] public MembersGroup[] memberGroup = [];
    [Authored] public ReflectionScriptMember[] refScrMembers = [];
    [Authored] public ReflectionScriptArray[] refScrArrays = [];
}

/// <summary>One named object or component.</summary>
[Authored]
public sealed class Members()
{
    public string varName = "";
    public string hits = "";
    public string valuestr = "";
    public Component? valueComponent;
    public SceneObject? valueObject;
    public MEMBERTYPE varType;

    public Members(MEMBERTYPE type, string name) : this() => (varType, varName) = (type, name);
}

/// <summary>Several objects or components under one name.</summary>
[Authored]
public sealed class ObjArray()
{
    public string varName = "";
    public string hits = "";
    public MEMBERTYPE varType;
    public Component?[] varComponents = [];
    public SceneObject?[] varObj = [];

    public ObjArray(MEMBERTYPE type, string name) : this() => (varType, varName) = (type, name);
}

/// <summary>A control and the method that it calls.</summary>
[Authored]
public sealed class MethodDel()
{
    public SceneObject? valueObject;
    public Component? valueComponent;
    public string valmethod = "";
    public BUTTONTYPE valType;

    public MethodDel(BUTTONTYPE type, string name) : this() => (valType, valmethod) = (type, name);
}

/// <summary>Objects that are shown and hidden together.</summary>
[Authored]
public sealed class MembersGroup
{
    public MemberGroupItem[] members = [];
}

[Authored]
public sealed class MemberGroupItem
{
    public SceneObject? valueObject;
    public bool valueActive;
}

/// <summary>A template inside this template.</summary>
[Authored]
public sealed class ReflectionScriptMember
{
    public string varName = "";
    public ReflectionScript? m_ReflectionScript;
}

[Authored]
public sealed class ReflectionScriptArray
{
    public ERefScriptTYPE type;
    public string varName = "";
    public ReflectionScript?[] m_ReflectionScriptArray = [];
}
