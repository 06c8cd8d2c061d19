using System.Xml.Linq;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>Finds what was drawn for a case and never gets to be seen, such as a floor.</summary>
internal static class UnseenCheck
{
    /// <param name="drawing">The scene's drawing.</param>
    /// <param name="scene">The scene's file, for complaints.</param>
    public static IEnumerable<string> Run(string drawing, string scene)
    {
        var files = Directory.EnumerateFiles(Path.GetDirectoryName(drawing)!, "*.json").Select(File.ReadAllText).ToArray();

        // Puppets name their figures without the sign.
        bool Shows(string id) => Array.Exists(files, text => text.Contains('#' + id, StringComparison.Ordinal) || text.Contains($"\"{id}\"", StringComparison.Ordinal));

        return Unseen(XDocument.Load(drawing).Root!, Shows).Select(id => $"{scene}: nothing shows \"{id}\" of its drawing: use it, or take it out.");
    }

    /// <summary>The outermost groups of which neither they themselves nor anything in them is shown.</summary>
    private static IEnumerable<string> Unseen(XElement parent, Func<string, bool> shows)
    {
        foreach (var child in parent.Elements().Where(child => child.Name.LocalName == "g"))
        {
            if (child.Attribute("id")?.Value is not { } id)
            {
                foreach (var inside in Unseen(child, shows)) yield return inside;
            }
            else if (!shows(id))
            {
                if (!child.Descendants().Attributes("id").Any(inner => shows(inner.Value))) yield return id;
                else foreach (var inside in Unseen(child, shows)) yield return inside;
            }
        }
    }
}
