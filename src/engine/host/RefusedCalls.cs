using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace BrassKey.Engine.Host;

/// <summary>
/// X11 ends a program whose call is refused, unless it says otherwise. Where OpenGL is broken, such a call is made before
/// anybody can know.
/// </summary>
internal static unsafe partial class RefusedCalls
{
    /// <summary>To be called once the desktop is open.</summary>
    public static void Survive()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") SetHandler(&Ignore);
    }

    /// <summary>Whoever made the call hears of it by its result.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint refusal) => 0;

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
}
