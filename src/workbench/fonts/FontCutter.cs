using System.Runtime.InteropServices;

namespace BrassKey.Workbench.Fonts;

/// <summary>Cuts a font down to the characters of a national set, with all shapes and layout rules that they need.</summary>
public static class FontCutter
{
    private const string HarfBuzz = "libHarfBuzzSharp";
    private const uint WithoutHints = 1;

    /// <param name="source">A font file, or a collection of fonts.</param>
    /// <param name="member">Which font of a collection, counted from 0.</param>
    /// <param name="characterSet">The name of a set that <see cref="CharacterSet"/> knows.</param>
    /// <param name="target">The file to write.</param>
    /// <returns>The size of the new file in bytes.</returns>
    public static int Cut(string source, int member, string characterSet, string target) =>
        Cut(source, member, CharacterSet.Read(characterSet), target);

    /// <inheritdoc cref="Cut(string, int, string, string)"/>
    public static int Cut(string source, int member, IEnumerable<int> characters, string target)
    {
        var blob = hb_blob_create_from_file_or_fail(source);
        if (blob == 0) throw new FileNotFoundException($"{source} cannot be read.", source);
        var face = hb_face_create(blob, (uint)member);
        var input = hb_subset_input_create_or_fail();
        try
        {
            hb_subset_input_set_flags(input, WithoutHints);
            var wanted = hb_subset_input_unicode_set(input);
            foreach (var character in characters) hb_set_add(wanted, (uint)character);
            var cut = hb_subset_or_fail(face, input);
            if (cut == 0) throw new InvalidDataException($"{source} holds no font {member} that can be cut.");
            return Write(cut, target);
        }
        finally
        {
            hb_subset_input_destroy(input);
            hb_face_destroy(face);
            hb_blob_destroy(blob);
        }
    }

    private static int Write(nint face, string target)
    {
        var blob = hb_face_reference_blob(face);
        try
        {
            var data = hb_blob_get_data(blob, out var length);
            var bytes = new byte[length];
            Marshal.Copy(data, bytes, 0, bytes.Length);
            File.WriteAllBytes(target, bytes);
            return bytes.Length;
        }
        finally
        {
            hb_blob_destroy(blob);
            hb_face_destroy(face);
        }
    }

    [DllImport(HarfBuzz)]
    private static extern nint hb_blob_create_from_file_or_fail([MarshalAs(UnmanagedType.LPUTF8Str)] string file);

    [DllImport(HarfBuzz)]
    private static extern nint hb_blob_get_data(nint blob, out uint length);

    [DllImport(HarfBuzz)]
    private static extern void hb_blob_destroy(nint blob);

    [DllImport(HarfBuzz)]
    private static extern nint hb_face_create(nint blob, uint index);

    [DllImport(HarfBuzz)]
    private static extern nint hb_face_reference_blob(nint face);

    [DllImport(HarfBuzz)]
    private static extern void hb_face_destroy(nint face);

    [DllImport(HarfBuzz)]
    private static extern nint hb_subset_input_create_or_fail();

    [DllImport(HarfBuzz)]
    private static extern void hb_subset_input_set_flags(nint input, uint flags);

    [DllImport(HarfBuzz)]
    private static extern nint hb_subset_input_unicode_set(nint input);

    [DllImport(HarfBuzz)]
    private static extern void hb_subset_input_destroy(nint input);

    [DllImport(HarfBuzz)]
    private static extern void hb_set_add(nint set, uint value);

    [DllImport(HarfBuzz)]
    private static extern nint hb_subset_or_fail(nint face, nint input);
}
