using BrassKey.Engine.Assets;
using BrassKey.Engine.Storage;

namespace BrassKey.Tools.Collections.Models;

/// <summary>Reads materials from the content folder: files that end with ".material.json" and hold the members of a material.</summary>
internal sealed class MaterialReader : IAssetReader<Material>
{
    /// <summary>Makes materials known to the running game's assets.</summary>
    public static void Register()
    {
        if (!AssetLibrary.Current.Reads(typeof(Material))) AssetLibrary.Current.Register(new MaterialReader());
    }

    public bool Reads(ContentEntry entry) => entry.Is(".material.json");

    public Material? Read(ContentEntry entry, string? part) => Json.Read<Material>(File.ReadAllText(entry.File));
}
