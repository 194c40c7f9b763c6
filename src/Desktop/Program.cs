using Engine;
using Tumbloo;
using Tumbloo.Desktop;

if (!StartOptions.TryRead(args, out var options, out var problem))
{
    Console.Error.WriteLine(problem);
    return 1;
}

var log = new Log();
_ = new LogPrinter(log, Console.Out, LogLevel.Warning);
using var file = new LogFile(log, options.DataFolder);

int Fail(Exception exception)
{
    log.Error(exception);
    Console.Error.WriteLine($"Tumbloo had to stop: {exception.Message}");
    return 1;
}

// What fails on another thread can't be caught here, and would end in a crash report of the system.
AppDomain.CurrentDomain.UnhandledException += (_, e) => Environment.Exit(Fail((Exception)e.ExceptionObject));
try
{
    DesktopGame.Run(options, log, TumblooGame.Start);
    return 0;
}
catch (NoDisplayException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
catch (Exception e)
{
    return Fail(e);
}
