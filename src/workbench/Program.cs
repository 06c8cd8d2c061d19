/*
 * Picks the command whose Name equals the first argument exactly and hands it the arguments after
 * that. The exit code is 0 for success, 1 when the command returns false, and 2 for an unknown
 * name or an expected exception.
 */
using BrassKey.Workbench.Commands;

ICommand[] commands = 
[
    new NewCommand(), new ShotCommand(), new PlayCommand(), new WanderCommand(), new RoomCommand(), new CheckCommand(), new BenchCommand(), new SoundsCommand(), new FontCommand(),
    new PackCommand(), new WordsCommand(), new TranslateCommand(),
];
var command = Array.Find(commands, known => known.Name == args.FirstOrDefault());
if (command is null)
{
    Console.WriteLine("workbench: looks at, checks and plays the game's content.");
    foreach (var known in commands) Console.WriteLine($"  {known.Help}");
    // No argument at all counts as asking for help, hence 0.
    return args.Length == 0 ? 0 : 2;
}

try
{
    return command.Run(args[1..]) ? 0 : 1;
}
catch (Exception exception) when (exception is UsageException or InvalidDataException or IOException)
{
    Console.Error.WriteLine(exception.Message);
    return 2;
}
