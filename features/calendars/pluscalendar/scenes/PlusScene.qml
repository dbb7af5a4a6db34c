import Casino.PlusCalendar

CalendarPass { }
