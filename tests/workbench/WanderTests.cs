using System.Globalization;
using System.Runtime.CompilerServices;
using BrassKey.Workbench.Commands;

namespace BrassKey.Workbench.Tests;

public sealed class WanderTests
{
    /// <summary>A search, in which a tooth of the key is dropped above its picture, a murder and a story.</summary>
    [Theory]
    [InlineData("039", 7)]
    [InlineData("004", 3)]
    [InlineData("t01", 5)]
    public void A_case_can_be_won_whatever_was_done_in_it(string walk, int number)
    {
        using var pictures = new TemporaryFolder();
        Assert.True(new WanderCommand().Run([Walk(walk), "--from", number.ToString(CultureInfo.InvariantCulture), "--hours", "0.001", "--shots", pictures.Path]));
    }

    private static string Walk(string name, [CallerFilePath] string self = "") => Path.Combine(Path.GetDirectoryName(self)!, "..", "walks", $"{name}.json");
}
