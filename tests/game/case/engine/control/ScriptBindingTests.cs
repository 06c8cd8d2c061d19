/*
 * Checks two links between authored triggers and a level script. One test binds a result to a
 * script and reads, from the text the script collects, which overload was called and with what.
 * The other writes a helper into a running practice case and lets a trigger's window look up its
 * group by key and helper ID.
 */
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Engine.Adapter;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Tests.Case.Engine.Control;

public class ScriptBindingTests
{
    [Theory]
    [InlineData(ActionParamType.@void, "void")]
    [InlineData(ActionParamType.@int, "int 3,4")]
    [InlineData(ActionParamType.@string, "")] // the script takes none
    [InlineData(ActionParamType.objectArray, "list Int32[],AnyReference[]")] // empty lists leave no gap
    public void A_result_calls_the_script_with_what_it_takes(ActionParamType type, string call)
    {
        var script = new Script();
        var result = new TriggerResult { paramType = type, actParamsInt = [3, 4], actParamsBool = [], actParamsObject = [new AnyReference(null)] };
        // Nothing is bound yet, so this call must leave no text behind. Called only grows, so an
        // extra call would show in the comparison below.
        result.ActionMessageInvoke();
        result.SpawnAction(script);
        result.ActionMessageInvoke();
        Assert.Equal(call, script.Called);
        // Binding null lets go of the script: the invoke after it adds nothing.
        result.SpawnAction(null);
        result.ActionMessageInvoke();
        Assert.Equal(call, script.Called);
    }

    [Fact]
    public void A_script_finds_the_things_that_its_author_grouped()
    {
        using var game = new CaseGame("practice");
        game.LeaveAndReturn(triggers =>
        {
            var helper = triggers[0].Object.Add<HelperCtrl>();
            helper.ID = 3;
            helper.groups = [new() { key = "walls", paramMonoObj = [new AnyReference(triggers[0].Object), new AnyReference(null)] }];
        });
        var wall = game.Trigger(1);
        // The unset reference keeps its place in the group and comes back as null, while an
        // unknown key gives an empty result.
        Assert.Equal([wall, null], wall.window!.GetObjInHelpCtrl("walls", 3).Select(thing => thing.As<VoTrigger>()));
        Assert.Empty(wall.window.GetObjInHelpCtrl("doors", 3));
    }

    private sealed class Script : DecodeLevelBase, IActionEvent, IActionEvent<int[]>, IActionEvent<object[]>
    {
        public string Called { get; private set; } = "";

        public void InvokeAction(VoTrigger? trigger) => Called += "void";

        public void InvokeAction(VoTrigger? trigger, int[] value) => Called += $"int {string.Join(',', value)}";

        public void InvokeAction(VoTrigger? trigger, object[] value) => Called += $"list {string.Join(',', value.Select(list => list.GetType().Name))}";
    }
}
