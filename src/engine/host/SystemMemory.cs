using System.Runtime.InteropServices;

namespace BrassKey.Engine.Host;

/// <summary>What the desktop's memory has to know of a program whose pictures come and go.</summary>
internal static partial class SystemMemory
{
    private const int MapFrom = -3;
    private const int LargeBytes = 1 << 18;
    private const int MostPools = -8;
    private const int FewPools = 2;

    /// <summary>
    /// Gives large blocks back as soon as they are free. Linux would soon keep them for later, and for each thread by itself.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(MapFrom, LargeBytes);
            SetOption(MostPools, FewPools);
        }
        catch (EntryPointNotFoundException)
        {
            // Systems without this option have no need of it.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
