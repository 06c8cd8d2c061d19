/*
 * Reads the options, sets up the game and runs it in a window until it ends. The exit code is 0
 * after a normal end, 1 after an exception and 2 for a wrong command line.
 */
using BrassKey.App;
using BrassKey.Engine.Host;
using BrassKey.Game.Frame.Start;

if (!Options.TryParse(args, out var options, out var problem))
{
    Console.Error.WriteLine(problem);
    return 2;
}

var languages = WindowHost.PreferredLanguages();
var setup = BrassKeyGame.Setup(options.DataFolder, languages: languages);
try
{
    using var host = new WindowHost(setup) { Timing = options.Timing };
    host.Run();
    return 0;
}
catch (Exception exception)
{
    // A HostException is told by its message alone, others with their stack trace.
    Console.Error.WriteLine(exception is HostException ? exception.Message : exception);
    // Few players start the game from a terminal.
    if (exception is not HostException { Problem: HostProblem.Open })
        WindowHost.ShowProblem(setup.Title, StartProblem.InWords(exception, languages));
    return 1;
}
