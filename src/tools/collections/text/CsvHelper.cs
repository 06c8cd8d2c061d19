using System.Text;

namespace BrassKey.Tools.Collections.Text;

/// <summary>Writes records as comma-separated text.</summary>
public static class CsvHelper
{
    /// <summary>
    /// One line of headers and one line for each record. Every line ends with a comma and a line feed. Without columns the
    /// text is empty.
    /// </summary>
    /// <param name="items">The records.</param>
    /// <param name="columnDefinitions">The header of each column, and what makes its text of a record.</param>
    /// <exception cref="ArgumentNullException">An argument is null.</exception>
    public static string ToCsv<T>(IEnumerable<T> items, params (string Header, Func<T, string> Value)[] columnDefinitions)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(columnDefinitions);
        if (columnDefinitions.Length == 0) return string.Empty;

        var builder = new StringBuilder();
        AddLine(builder, columnDefinitions.Select(column => column.Header));
        foreach (var item in items) AddLine(builder, columnDefinitions.Select(column => column.Value(item)));
        return builder.ToString();
    }

    /// <summary>Appends one value, escaped so that it stays one value.</summary>
    public static void AddCsvValue(StringBuilder builder, string value)
    {
        ArgumentNullException.ThrowIfNull(builder);
        builder.Append(GetCsvValue(value));
    }

    /// <summary>
    /// One value, escaped so that it stays one value: double quotes are doubled, and a value with a comma or a line break
    /// is enclosed in double quotes.
    /// </summary>
    public static string GetCsvValue(string value)
    {
        ArgumentNullException.ThrowIfNull(value);
        var escaped = value.Replace("\"", "\"\"");
        return value.AsSpan().ContainsAny(',', '\n', '\r') ? $"\"{escaped}\"" : escaped;
    }

    private static void AddLine(StringBuilder builder, IEnumerable<string> values)
    {
        foreach (var value in values)
        {
            AddCsvValue(builder, value);
            builder.Append(',');
        }

        builder.Append('\n');
    }
}
