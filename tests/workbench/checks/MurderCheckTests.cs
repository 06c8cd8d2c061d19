/*
 * Checks that MurderCheck names the faults of a murder that can't be solved. The test puts an
 * asset full of mistakes in the place of case 004's, loads it in a headless host and looks for
 * each expected complaint among the problems.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Game.Frame.Start;
using BrassKey.Workbench.Checks.Cases;

namespace BrassKey.Workbench.Tests.Checks;

public sealed class MurderCheckTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("brasskey").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_murder_that_nobody_can_solve_is_named()
    {
        File.WriteAllText(Path.Combine(folder, "assets.json"), """{"assets": [{"key": "004/InterrogateAsset.asset", "file": "murder.json"}]}""");
        // The mistakes are packed into one asset: both questions have the type "key", both need
        // c_sugar, perla is target and passerby at once, and clues says 3 although the answers
        // name only two different ones. "nero" and "Question_why" are there to have no texts.
        File.WriteAllText(Path.Combine(folder, "murder.json"), """
            {"name": "murder", "component": {
              "type": "InterrogateAsset", "clues": 3, "targetKey": ["perla"], "passerbyKeys": ["perla"],
              "datas": [{"key": "marga"}, {"key": "ovando"}, {"key": "perla"}, {"key": "nero"}],
              "QADatas": [
                {"QAType": "key", "QdetailKey": "Question_key", "winGuide": "Answer_key", "AKeys": ["c_sugar", "c_spoon"]},
                {"QAType": "key", "QdetailKey": "Question_why", "winGuide": "Answer_key", "AKeys": ["c_sugar"]}
              ]
            }}
            """);
        using var host = new HeadlessHost(BrassKeyGame.Setup(Path.Combine(folder, "data")) with
        {
            Content = ContentFolder.Find().Overlay(folder), LogSink = _ => { },
        });
        host.Step();
        string[] complaints =
        [
            "asks \"key\" twice", "needs \"c_sugar\" for two answers", "names \"perla\" as a culprit", "counts 3 clues", "the last question answers itself", "needs \"c_spoon\" for an answer",
            "\"nero\" can't be noted down", "\"nero\" has no picture", "lack \"Question_why\"", "lack \"Clue_name_c_spoon\"", "lack \"Suspect_name_nero\"",
        ];
        // Kept as a list because each of the eleven parts is searched for in it. Further problems
        // are allowed, as their number isn't compared.
        var problems = MurderCheck.Run(AssetLibrary.Current).ToList();
        Assert.All(complaints, part => Assert.Contains(problems, problem => problem.Contains(part, StringComparison.Ordinal)));
    }
}
