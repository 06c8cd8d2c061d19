/*
 * Tests four ways in which a wrong name is reported early. The first compiles a small source text
 * and runs MessageAnalyzer over its calls to panels. The others ask a script about the groups of
 * its scene, look for panels without a template, and look for files that no assets.json lists. The
 * nested CellarPanel and CellarScript are the specimens for two of them and have nothing to do
 * with the CellarPanel inside the source text.
 */
using System.Collections.Immutable;
using BrassKey.Analyzers;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Host;
using BrassKey.Engine.Templates;
using BrassKey.Game.Case.Scripts.Frame;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Start;
using BrassKey.Workbench.Checks;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace BrassKey.Workbench.Tests.Checks;

/// <summary>Whoever names things that aren't there, or gives others than were asked for, hears of it before anybody plays.</summary>
public sealed class WrongNameTests
{
    /// <summary>
    /// Breaks off after "_Instance." on purpose: each row supplies the call, and the test adds the
    /// semicolon and the last brace. The parameter dark gives the calls a string to pass, and
    /// Flooded has no method that hears it.
    /// </summary>
    private const string Cellar = """
        using System;
        using BrassKey.Game.Frame.Bases;
        using BrassKey.Game.Frame.Panels;

        public enum CellarPanelMessage { Lit = 1, Flooded = 2 }

        public sealed class CellarPanel : UIPanelBase
        {
            [Hears(CellarPanelMessage.Lit)]
            private void Light(int lamps) => base.Show();

            [Shown]
            public void Show(int steps, string? lamp = null) => base.Show();

            public static void Open(string? dark) => UIPanelManager._Instance.
        """;

    /// <summary>
    /// A null complaint means that the call is right. lamp has a default value, so 12 alone is
    /// enough for Show, whereas 12, dark and true are three values for two parameters.
    /// </summary>
    [Theory]
    [InlineData("ShowPanel(\"CellarPanel\", 12)", null)]
    [InlineData("EnqueuePanelPop(\"CellarPanel\", 12, dark)", null)]
    [InlineData("ShowPanel(\"CellarPanel\")", "CellarPanel takes (int steps, string? lamp): steps is missing")]
    [InlineData("ShowPanel(\"CellarPanel\", \"12\")", "CellarPanel takes (int steps, string? lamp): steps can't be a String")]
    [InlineData("EnqueuePanelPop(\"CellarPanel\", 12, dark, true)", "CellarPanel takes (int steps, string? lamp): 3 values are too many")]
    [InlineData("Notification(\"CellarPanel\", CellarPanelMessage.Lit, 3)", null)]
    [InlineData("Notification(\"CellarPanel\", CellarPanelMessage.Lit, dark)", "CellarPanelMessage.Lit takes (int lamps): lamps can't be a String")]
    [InlineData("Notification(\"CellarPanel\", CellarPanelMessage.Flooded)", "Nobody hears CellarPanelMessage.Flooded: mark the method that answers it with [Hears(CellarPanelMessage.Flooded)]")]
    [InlineData("Notification(\"AtticPanel\", CellarPanelMessage.Lit, 3)", "AtticPanel hears no CellarPanelMessage")]
    public async Task The_build_holds_who_calls_a_panel_to_what_it_takes(string call, string? complaint)
    {
        // The references are the assemblies that the test process itself runs with, the game's
        // among them, so the source can use the real UIPanelBase and UIPanelManager.
        var program = CSharpCompilation.Create(
            "Cellar",
            [CSharpSyntaxTree.ParseText(Cellar + call + ";\n}")],
            ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(path => MetadataReference.CreateFromFile(path)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
        // The source must compile before the analyzer is asked. Otherwise a row that expects no
        // complaint could pass merely because the call couldn't be understood.
        Assert.DoesNotContain(program.GetDiagnostics(), mistake => mistake.Severity == DiagnosticSeverity.Error);
        var found = await program.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new MessageAnalyzer())).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(complaint is null ? [] : [complaint], found.Select(mistake => mistake.GetMessage()));
    }

    [Fact]
    public void The_check_names_groups_that_a_script_misses()
    {
        var lamp = new AnyReference("lamp");
        // Set against the fields of CellarScript: lamps has one thing where Count asks for two,
        // doors has the number 12 among its strings, and key is right. stairs and ghost are both
        // absent, but only stairs is complained about, since ghost is nullable. The complaints are
        // expected in the order of the fields.
        var groups = new Dictionary<string, AnyReference[]> { ["lamps"] = [lamp], ["doors"] = [lamp, new AnyReference(12)], ["key"] = [lamp] };
        Assert.Equal(
            [
                "wants 2 things in the group \"lamps\", not 1",
                "wants only String in the group \"doors\", and number 2 is none",
                "looks for the group \"stairs\": write it into the scene's \"groups\"",
            ],
            new CellarScript().Complaints(groups));
    }

    [Fact]
    public void The_check_names_a_panel_that_nobody_has_drawn()
    {
        var folder = Directory.CreateTempSubdirectory("brasskey").FullName;
        using (var host = new HeadlessHost(BrassKeyGame.Setup(folder)))
        {
            host.Step();
            // Searches this test assembly, where the nested CellarPanel has to be the only panel
            // without a template. Another such panel in the assembly would make Assert.Single
            // fail.
            var complaint = Assert.Single(ContentCheck.Panels(AssetLibrary.Current, typeof(CellarPanel).Assembly));
            Assert.Equal("CellarPanel has no template: write one, and list it as \"UIPanel/CellarPanel\" in its folder's assets.json.", complaint);
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_check_names_a_file_that_no_list_has()
    {
        var folder = Directory.CreateTempSubdirectory("brasskey").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "cellar", "guests"));
        File.WriteAllText(Path.Combine(folder, "cellar", "assets.json"), """{"assets": [{"key": "rat", "file": "guests/rat.json"}]}""");
        // Both guests exist, but only the rat is listed. The list one folder further up covers the
        // subfolder, and it isn't itself reported as unlisted.
        foreach (var guest in new[] { "rat", "cat" }) File.WriteAllText(Path.Combine(folder, "cellar", "guests", $"{guest}.json"), "{}");
        var complaint = Assert.Single(ContentCheck.Unlisted(new ContentFolder(folder)));
        Assert.Equal("cellar/guests/cat.json isn't listed: give it a key in cellar/assets.json.", complaint);
        Directory.Delete(folder, recursive: true);
    }

    private sealed class CellarPanel : UIPanelBase;

    /// <summary>
    /// Exists only for its fields: their types, attributes and nullability are what the groups are
    /// measured against.
    /// </summary>
    private sealed class CellarScript : CaseScript
    {
#pragma warning disable CS0169, CS0414 // Filled by the scene, and never asked for here.
        [Group, Count(2)] private readonly string[] lamps = [];
        [Group] private readonly string[] doors = [];
        [Group] private readonly string key = null!;
        [Group] private readonly string[] stairs = [];
        [Group] private readonly string? ghost = null;
#pragma warning restore CS0169, CS0414
    }
}
