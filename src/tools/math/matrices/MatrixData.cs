/*
 * Turns matrix elements into culture-independent text and back, and checks shapes and data
 * lengths. Elements lie in one flat array, row after row; in the text a semicolon parts rows and
 * one space parts elements, so 1, 2, 3, 4 in two columns becomes "1 2;3 4". The checks throw
 * argument exceptions, while reading reports malformed text as a SerializationException.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.Serialization;

namespace BrassKey.Tools.Math.Matrices;

/// <summary>Checks, text form and reading of the elements of general matrices, for both precisions.</summary>
internal static class MatrixData
{
    /// <summary>Refuses an empty shape; returns the number of elements.</summary>
    public static int CheckShape(int rows, int columns)
    {
        if (rows <= 0) throw new ArgumentException("A matrix needs at least one row.", nameof(rows));
        if (columns <= 0) throw new ArgumentException("A matrix needs at least one column.", nameof(columns));
        // Without the check for overflow, 65536 x 65536 would wrap to 0 and pass as a length.
        return checked(rows * columns);
    }

    public static void CheckLength<T>(int rows, int columns, IReadOnlyList<T> data)
    {
        var length = CheckShape(rows, columns);
        if (data is null) throw new ArgumentNullException(nameof(data), "The matrix data cannot be null.");
        if (data.Count != length) throw new ArgumentException("The data length must be equal to rows*columns.");
    }

    /// <summary>
    /// A length that is no multiple of the columns leaves a shorter last row, which Read refuses.
    /// </summary>
    public static string Write<T>(T[] data, int columns)
        where T : IFormattable =>
        string.Join(';', data.Chunk(columns).Select(row =>
            string.Join(' ', row.Select(element => element.ToString(null, CultureInfo.InvariantCulture)))));

    /// <summary>Reads the elements row by row, as they were written. No text means that all are 0.</summary>
    public static T[] Read<T>(string? text, int rows, int columns)
        where T : struct, INumberBase<T>
    {
        if (rows <= 0 || columns <= 0)
            throw new SerializationException($"A matrix cannot have {rows} rows and {columns} columns.");
        var data = new T[checked(rows * columns)];
        if (text is null) return data;
        var lines = text.Split(';');
        if (lines.Length != rows) throw new SerializationException("The amount of rows mismatch the stored amount of rows.");
        for (var r = 0; r < rows; r++)
        {
            // Two spaces in a row yield an empty element, which upsets the count.
            var elements = lines[r].Split(' ');
            if (elements.Length != columns)
                throw new SerializationException($"The amount of columns mismatch the stored amount of columns on row {r}.");
            for (var c = 0; c < columns; c++)
            {
                // With 3 columns, row 1 and column 2 give index 5. The reference lets TryParse
                // write straight into the array.
                ref var element = ref data[(r * columns) + c];
                if (T.TryParse(elements[c], NumberStyles.Float, CultureInfo.InvariantCulture, out element)) continue;
                var type = typeof(T) == typeof(float) ? "float" : "double";
                throw new SerializationException($"The value at row {r} and column {c} could not be converted to a {type}.");
            }
        }
        return data;
    }
}
