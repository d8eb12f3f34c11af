using Sample.Tools;

switch (args.FirstOrDefault())
{
    case "generate":
        RecordGenerator.Run(Directory.GetCurrentDirectory());
        break;
    default:
        Console.WriteLine("sample");
        break;
}
