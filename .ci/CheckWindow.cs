/*
 * Runs the game twice against one virtual X server and judges it by pixels, exit code and saved
 * file. Play does one run: it waits for a drawn window, for the lit button and for a calm picture,
 * then taps, closes the window and reads the store, and each step relies on the one before. Until
 * does the waiting, Picture and Changed do the seeing, and Tap and Close send input through the
 * Xlib calls in X. Check counts results in passed and failed, and the exit code is 0 only if
 * nothing failed.
 */
#:property PublishAot=false

// Plays the program on a virtual screen as a player would: looks at it, taps it, closes it. Once from the source tree with
// OpenGL, and once published and without.
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text.Json;

const string Title = "Brass Key Hotel";
const int Width = 540;
const int Height = 960;

// The settings button of the main screen, in parts of the window's size.
var (tapX, tapY) = (0.945, 0.036);

// A player who knows the house comes to the main screen after the splash. Nothing is bright there before the button is.
const string KnownPlayer = """{"Strings": {"TutorialData": "{\"decodeLevel_1\":true,\"hotel_enter\":true}"}, "Numbers": {}}""";
// Mean brightness of the square around the button, where 0 is black and 1 is white.
const double Lit = 0.25;

// So much of the main screen moves by itself; a busy machine may still be opening it.
const double Calm = 0.2;

// A program that starts opens windows for a moment; one that is gone when it is asked for its name must not end the check.
X.ErrorHandler ignore = (_, _) => 0;
// Xlib's own handler would end this process on a protocol error, for instance when a window
// vanishes between listing and asking.
X.XSetErrorHandler(ignore);

var passed = 0;
var failed = 0;

// Far from the source tree, it has only what it took along.
var published = Directory.CreateTempSubdirectory("published").FullName;

// With -displayfd 1 the server picks a free display number and writes it to its standard output,
// so that output must be redirected. The screen is as large as the window, so screen and window
// coordinates agree.
using var server = Start("Xvfb", ["-displayfd", "1", "-screen", "0", $"{Width}x{Height}x24", "-nolisten", "tcp"], output: true);
try
{
    var name = ":" + server.StandardOutput.ReadLine();
    var display = X.XOpenDisplay(name);
    if (display == 0) throw new InvalidOperationException("The virtual screen does not answer.");
    Play(display, name, "with OpenGL", "dotnet", ["run", "--project", "src/app", "--"]);
    using (var publishing = Start("dotnet", ["publish", "src/app", "-v", "q", "-o", published], output: false)) publishing.WaitForExit();
    // SDL finds no OpenGL library by this name, so the program has to draw without one.
    Play(display, name, "without OpenGL", Path.Combine(published, "BrassKeyHotel"), [], ("SDL_OPENGL_LIBRARY", "none"));
    X.XCloseDisplay(display);
}
catch (Exception exception)
{
    // Whatever is thrown above, also from within Play, counts as a failed check, so the exit code
    // becomes 1 and the summary is still printed.
    Check("the virtual screen", false, exception.Message);
}
finally
{
    if (!server.HasExited) server.Kill();
    Directory.Delete(published, recursive: true);
}

// Native code holds only a bare pointer to the delegate. Without this the collector could free it
// while Xlib may still call it.
GC.KeepAlive(ignore);
Console.WriteLine($"{passed} passed, {failed} failed");
return failed == 0 ? 0 : 1;

void Play(nint display, string name, string how, string program, string[] words, params (string Name, string Value)[] settings)
{
    // Each run gets a folder of its own, so neither sees the progress of the other.
    var data = Directory.CreateTempSubdirectory("hotel").FullName;
    File.WriteAllText(Path.Combine(data, "store.json"), KnownPlayer);
    using var game = Start(program, [.. words, "--data", data], output: false, [("DISPLAY", name), .. settings]);
    try
    {
        nint window = 0;
        // An empty picture has no colours and a blank screen has one, so both count as not drawn.
        // The time is long because "dotnet run" builds first.
        var draws = Until(120, () => !game.HasExited && (window = Find(display)) != 0 && Picture(display).Distinct().Count() > 1);
        Check($"the window draws {how}", draws, game.HasExited ? $"the program ended with code {game.ExitCode}" : "nothing but one colour is seen");
        if (!draws) return;

        Until(90, () => ButtonLight(Picture(display)) > Lit);
        // What moves by itself is no answer to a tap.
        var (untouched, alone) = (Picture(display), 1.0);
        // Compares pictures taken a second apart until less than a fifth of the pixels differ. The
        // last picture becomes the base for the tap, and its share of change is kept even if the
        // time runs out.
        Until(60, () =>
        {
            var before = untouched;
            Thread.Sleep(1000);
            untouched = Picture(display);
            return (alone = Changed(before, untouched)) < Calm;
        });
        Tap(display);
        // As long as the pause between the calm pictures, so that movement without a tap is
        // measured over a like time.
        Thread.Sleep(1000);
        var answered = Changed(untouched, Picture(display));
        // With 5% moving by itself, more than 11% must change; on a still screen more than 1%,
        // which is 5184 of 518400 pixels.
        Check($"a tap changes the picture {how}", answered > 0.01 + (2 * alone), $"{answered:P1} changed, {alone:P1} without a tap");

        Close(display, window);
        var ended = game.WaitForExit(20_000);
        // ExitCode may be read only once the process has ended, hence the order of the conditions.
        Check($"closing the window ends the program well {how}", ended && game.ExitCode == 0, ended ? $"code {game.ExitCode}" : "it still runs");
        Check($"progress can be read afterwards {how}", IsStore(Path.Combine(data, "store.json"), out var problem), problem);
    }
    finally
    {
        // "dotnet run" has the game as a child process, which would outlive a kill of the parent
        // alone. The folder goes last, when nobody writes to it any more.
        if (!game.HasExited) game.Kill(entireProcessTree: true);
        game.WaitForExit();
        Directory.Delete(data, recursive: true);
    }
}

void Check(string what, bool good, string problem)
{
    if (good) passed++;
    else failed++;
    Console.WriteLine(good ? $"passed: {what}" : $"FAILED: {what}: {problem}");
}

// Averages the three colour parts over 28 by 28 pixels. The centre is (510, 34), so the square
// starts at (496, 20) and lies wholly inside the picture, which must be a full one.
double ButtonLight(int[] picture)
{
    const int Reach = 14;
    var (left, top) = ((int)(tapX * Width) - Reach, (int)(tapY * Height) - Reach);
    var light = 0.0;
    for (var y = top; y < top + (2 * Reach); y++)
    {
        for (var x = left; x < left + (2 * Reach); x++)
        {
            var colour = picture[(y * Width) + x];
            light += ((colour >> 16 & 255) + (colour >> 8 & 255) + (colour & 255)) / (3 * 255.0);
        }
    }

    return light / (4 * Reach * Reach);
}

void Tap(nint display)
{
    X.XTestFakeMotionEvent(display, -1, (int)(tapX * Width), (int)(tapY * Height), 0);
    X.XTestFakeButtonEvent(display, 1, 1, 0);
    // Xlib queues requests. Without this flush press and release would reach the server together,
    // and the button would not be held for the 100 ms.
    X.XFlush(display);
    Thread.Sleep(100);
    X.XTestFakeButtonEvent(display, 1, 0, 0);
    X.XFlush(display);
}

static Process Start(string program, string[] arguments, bool output, params (string Name, string Value)[] settings)
{
    var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = output };
    foreach (var (name, value) in settings) start.Environment[name] = value;
    return Process.Start(start)!;
}

// Asks at least once. The time is looked at only between questions, so a slow question can run
// past the limit.
static bool Until(int seconds, Func<bool> reached)
{
    for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds; Thread.Sleep(100))
    {
        if (reached()) return true;
    }

    return false;
}

// True if some part of the root object has an entry: {"Strings": {}} holds nothing, {"Strings":
// {"a": "b"}} will do. A part that is no object throws InvalidOperationException, which becomes
// the problem.
static bool IsStore(string file, out string problem)
{
    try
    {
        using var store = JsonDocument.Parse(File.ReadAllBytes(file));
        problem = "it holds nothing";
        return store.RootElement.EnumerateObject().Any(part => part.Value.EnumerateObject().Any());
    }
    catch (Exception exception) when (exception is IOException or JsonException or InvalidOperationException)
    {
        problem = exception.Message;
        return false;
    }
}

// Share of differing pixels from 0 to 1. Dividing by an empty first picture gives NaN, which fails
// every comparison.
static double Changed(int[] before, int[] after) => before.Zip(after).Count(pair => pair.First != pair.Second) / (double)before.Length;

// Looks only at direct children of the root window and returns 0 if none has exactly the title.
static nint Find(nint display)
{
    X.XQueryTree(display, X.XDefaultRootWindow(display), out _, out _, out var children, out var count);
    try
    {
        for (var i = 0; i < count; i++)
        {
            var window = Marshal.ReadIntPtr(children, i * nint.Size);
            if (X.XFetchName(display, window, out var name) == 0) continue;
            var title = Marshal.PtrToStringUTF8(name);
            // Xlib allocated the name, so it is freed here, after the text was copied.
            X.XFree(name);
            if (title == Title) return window;
        }
    }
    finally
    {
        if (children != 0) X.XFree(children);
    }

    return 0;
}

// What the screen shows of the window; the screen has the window's size.
static int[] Picture(nint display)
{
    // All planes, in format 2 (ZPixmap), which gives whole pixels one after another.
    var image = X.XGetImage(display, X.XDefaultRootWindow(display), 0, 0, Width, Height, ~0UL, 2);
    if (image == 0) return [];
    var pixels = new int[Width * Height];
    // In XImage the data pointer follows four ints, hence offset 16. One int per pixel relies on
    // 32 bits each and rows without padding; the copy must come before the image is destroyed.
    Marshal.Copy(Marshal.ReadIntPtr(image, 16), pixels, 0, pixels.Length);
    X.XDestroyImage(image);
    return pixels;
}

// The message that a desktop sends when the window's cross is clicked.
static void Close(nint display, nint window)
{
    // Type 33 is ClientMessage, and format 32 says that the data are longs, the first of which
    // names the protocol.
    var message = new X.ClientMessage
    {
        Type = 33,
        Window = window,
        MessageType = X.XInternAtom(display, "WM_PROTOCOLS", 0),
        Format = 32,
        Data = X.XInternAtom(display, "WM_DELETE_WINDOW", 0),
    };
    X.XSendEvent(display, window, 0, 0, ref message);
    X.XFlush(display);
}

internal static partial class X
{
    private const string Library = "libX11.so.6";
    private const string Testing = "libXtst.so.6";

    public delegate int ErrorHandler(nint display, nint error);

    [DllImport(Library)]
    public static extern nint XSetErrorHandler(ErrorHandler handler);

    [DllImport(Library)]
    public static extern nint XOpenDisplay(string name);

    [DllImport(Library)]
    public static extern int XCloseDisplay(nint display);

    [DllImport(Library)]
    public static extern nint XDefaultRootWindow(nint display);

    [DllImport(Library)]
    public static extern int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out uint count);

    [DllImport(Library)]
    public static extern int XFetchName(nint display, nint window, out nint name);

    [DllImport(Library)]
    public static extern int XFree(nint data);

    [DllImport(Library)]
    public static extern nint XGetImage(nint display, nint window, int x, int y, uint width, uint height, ulong planes, int format);

    [DllImport(Library)]
    public static extern int XDestroyImage(nint image);

    [DllImport(Library)]
    public static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport(Library)]
    public static extern int XSendEvent(nint display, nint window, int propagate, nint mask, ref ClientMessage message);

    [DllImport(Library)]
    public static extern int XFlush(nint display);

    [DllImport(Testing)]
    public static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [DllImport(Testing)]
    public static extern int XTestFakeButtonEvent(nint display, uint button, int press, nuint delay);

    /// <summary>
    /// The fields follow XClientMessageEvent on a 64-bit system. The size is that of the whole
    /// XEvent union, 24 longs of 8 bytes, because Xlib takes a pointer to the union.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    public struct ClientMessage
    {
        public int Type;
        public nuint Serial;
        public int SendEvent;
        public nint Display;
        public nint Window;
        public nint MessageType;
        public int Format;
        public nint Data;
    }
}
