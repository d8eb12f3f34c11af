using Sample;
using Tools.ScriptApi;

namespace Tests;

public sealed class ScriptApiTests
{
    [Fact]
    public void OperationsHaveTheFormThatScriptsRelyOn()
    {
        var list = new ScriptApiList(Path.Combine(ProjectFolder.Root, "client/script/script_api.txt"));
        Assert.Empty(list.Different);
        Assert.Empty(list.Missing);
        Assert.Empty(list.Unlisted);
    }
}
