using BrassKey.Engine.Assets;
using BrassKey.Workbench.Drafts;

namespace BrassKey.Workbench.Tests.Drafts;

public sealed class TriggerPageTests
{
    /// <summary>When this fails, "workbench words" writes the page anew.</summary>
    [Fact]
    public void The_authors_page_knows_every_word() =>
        Assert.Equal(TriggerPage.Text, File.ReadAllText(Path.Combine(ContentFolder.Find().Root, "..", "docs", TriggerPage.File)));
}
