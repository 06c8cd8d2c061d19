/*
 * Packs named files into one stream and finds them again. After the shared header come the index
 * size, an index of lengths and names, and then the contents in the same order. No offsets are
 * stored: the reader adds up the lengths, so index and contents must agree in order. ReadHeader
 * has to run before Has or GetFile can find anything.
 */
using System.Text;

namespace BrassKey.Game.Bridge.Texts;

/// <summary>Several named files in one, such as the texts of a chapter in every language.</summary>
public static class FilePackageTextAsset
{
    private static ReadOnlySpan<byte> Magic => "KSFP"u8;

    public static void Write(Stream stream, IReadOnlyList<KeyValuePair<string, byte[]>> files)
    {
        // Built in memory first, because its size in bytes goes in front of it.
        using var index = new MemoryStream();
        using (var entries = new BinaryWriter(index, Encoding.UTF8, leaveOpen: true))
        {
            foreach (var (name, bytes) in files)
            {
                entries.Write(bytes.Length);
                entries.Write(name);
            }
        }

        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        TextAssetHeader.Write(writer, Magic);
        writer.Write((uint)index.Length);
        writer.Write(index.ToArray());
        foreach (var (_, bytes) in files) writer.Write(bytes);
    }

    /// <summary>Where a packed file lies. Its name alone tells it apart.</summary>
    public readonly struct FileInfo(string fileName, int start, int length) : IEquatable<FileInfo>
    {
        public string FileName { get; } = fileName;

        public int Start { get; } = start;

        public int Length { get; } = length;

        public bool Equals(FileInfo other) => FileName == other.FileName;

        public override bool Equals(object? obj) => obj is FileInfo other && Equals(other);

        /// <summary>
        /// Covers the name alone, as Equals does, so that equal values share a hash.
        /// </summary>
        public override int GetHashCode() => FileName.GetHashCode(StringComparison.Ordinal);
    }

    public sealed class Reader(byte[]? asset)
    {
        private readonly Dictionary<string, FileInfo> files = [];

        public bool Has(string fileName) => files.ContainsKey(fileName);

        /// <summary>Learns which files there are.</summary>
        public void ReadHeader()
        {
            if (asset is null) throw new ArgumentNullException("_bytes");
            files.Clear();
            using var reader = new BinaryReader(new MemoryStream(asset, writable: false), Encoding.UTF8);
            // A file of a later version leaves the list empty, so Has answers false for every
            // name.
            if (!TextAssetHeader.Read(reader, Magic)) return;
            var indexSize = reader.ReadUInt32();
            // Contents begin right behind the index: with 20 bytes of index that is 8 + 4 + 20 =
            // 32, and files of 10 and 5 bytes start at 32 and 42.
            var end = TextAssetHeader.Size + sizeof(uint) + (long)indexSize;
            var start = end;
            while (reader.BaseStream.Position < end)
            {
                var length = reader.ReadInt32();
                var name = reader.ReadString();
                // A repeated name keeps the last entry. The clamp stops a large offset from
                // wrapping round to a wrong place in the cast.
                files[name] = new FileInfo(name, (int)Math.Clamp(start, -1, int.MaxValue), length);
                start += length;
            }
        }

        /// <summary>The file's bytes, as a part of the whole and without a copy.</summary>
        public Stream GetFile(string fileName)
        {
            // An unknown name throws KeyNotFoundException; ask Has first where a file may be
            // missing.
            var file = files[fileName];
            return new MemoryStream(asset!, file.Start, file.Length, writable: false);
        }
    }
}
