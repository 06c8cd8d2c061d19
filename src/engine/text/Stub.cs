namespace BrassKey.Engine.Text; public sealed class FontLibrary(string f) { public string F => f; }
