using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace BrassKey.Engine.Sound;

/// <summary>On a machine without sound ALSA fills the terminal at each look for a device. What it says comes back as an error, too.</summary>
internal static unsafe partial class AlsaErrors
{
    public static void Silence()
    {
        try
        {
            SetHandler(&Ignore);
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            // Then it doesn't say anything either.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetHandler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> handler);
}
