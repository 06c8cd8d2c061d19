using System.ComponentModel;
using System.Diagnostics;

namespace BrassKey.Game.Frame.Services;

/// <summary>Hands links to the desktop's own browser and mail program.</summary>
public static class Browser
{
    /// <returns>False when there is nothing to open, or nothing to open it with.</returns>
    public static bool Open(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var address) || !Application.Current.InternetReachable) return false;
        // The desktop would run whatever another kind of link names.
        if (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeMailto) return false;
        try
        {
            using var program = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception exception) when (exception is Win32Exception or FileNotFoundException)
        {
            Log.Exception(exception, $"Opening {address}");
            return false;
        }
    }
}
