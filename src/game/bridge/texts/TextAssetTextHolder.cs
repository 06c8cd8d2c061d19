/*
 * Serves texts from a package held in memory, whose "i18n" entry is the index and whose other
 * entries are found by language name.
 */
namespace BrassKey.Game.Bridge.Texts;

/// <summary>A table that a screen brings along, with all its languages in one file.</summary>
public sealed class TextAssetTextHolder : AbsTextHolder
{
    private readonly FilePackageTextAsset.Reader pack;

    public TextAssetTextHolder(byte[] asset)
        : this(Read(asset))
    {
    }

    /// <summary>
    /// The base constructor needs the index at once, so Read has already parsed the package's
    /// header by then.
    /// </summary>
    private TextAssetTextHolder(FilePackageTextAsset.Reader pack)
        : base(pack.GetFile("i18n")) => this.pack = pack;

    protected override Stream? LoadLanguageFromStream(string languageName) =>
        pack.Has(languageName) ? pack.GetFile(languageName) : null;

    private static FilePackageTextAsset.Reader Read(byte[] asset)
    {
        var pack = new FilePackageTextAsset.Reader(asset);
        pack.ReadHeader();
        return pack;
    }
}
