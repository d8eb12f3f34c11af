using Sample;
using Tools.ScriptApi;

namespace Tests;

public sealed class ScriptApiTests
{
    [Fact]
    public void Operations_have_the_form_that_scripts_rely_on()
    {
        var list = new ScriptApiList(Path.Combine(ProjectFolder.Root, "client/script/script_api.txt"));
        Assert.Empty(list.Different);
        Assert.Empty(list.Missing);
        Assert.Empty(list.Unlisted);
    }
}
