Console.WriteLine("Fennic");
